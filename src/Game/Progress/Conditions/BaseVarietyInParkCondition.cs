using Halvorn.Core.Entities;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Input.Placing;
using Halvorn.Fennic.Park.Objects;

namespace Halvorn.Fennic.Progress.Conditions;

/// <summary>Counts how many different things of a kind stand in the player's park.</summary>
public abstract class BaseVarietyInParkCondition<T> : OwnParkCondition where T : VOParkObjectTemplate
{
    protected abstract GameEntityType FittingEntityType { get; }

    /// <summary>The ids of the templates of all that counts.</summary>
    protected virtual IEnumerable<string> Counted =>
        OwnEntities?.GetEntitiesOfType(FittingEntityType).Where(static entity => !entity.IsGhost)
            .Select(TemplateOf).Where(Fits).Select(static template => $"{template!.Id}") ?? [];

    protected abstract bool CheckTemplateMatch(T template);

    /// <summary>Another one of what the player has already wouldn't count.</summary>
    protected void OpenShopForNew(params ShopCategory?[] categories)
    {
        var counted = Counted.ToHashSet();
        OpenShop(thing => Fits(thing) && !counted.Contains($"{thing.Id}"), categories);
    }

    protected override void Init()
    {
        base.Init();
        ListenTo<GameEntityBuiltMessage>(message =>
        {
            if (Fits(TemplateOf(message.GameEntity))) RefreshProgress();
        });
        var oneHasLeft = false;
        ListenTo<GameEntityRemovedMessage>(message =>
        {
            // Of several things that leave together only the last asks for a recount, and that one may be of any sort.
            oneHasLeft |= Fits(message.Template);
            if (!oneHasLeft || !message.RecalcPopularity) return;
            oneHasLeft = false;
            RefreshProgress();
        });
    }

    protected override long CalcProgress() => Counted.Distinct().Count();

    private static VOParkObjectTemplate? TemplateOf(GameEntity entity) => entity.GetModule<ParkObjectDataProvider>()?.Template;

    private bool Fits(VOParkObjectTemplate? template) => template is T fitting && CheckTemplateMatch(fitting);
}
