using Halvorn.Core.Entities;
using Halvorn.Fennic.Park.Objects;

namespace Halvorn.Fennic.Progress.Conditions;

/// <summary>Counts how many different things of a kind stand in the player's park.</summary>
public abstract class BaseVarietyInParkCondition<T> : OwnParkCondition where T : VOParkObjectTemplate
{
    protected abstract GameEntityType FittingEntityType { get; }

    protected abstract bool CheckTemplateMatch(T template);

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

    protected override long CalcProgress() =>
        OwnEntities?.GetEntitiesOfType(FittingEntityType).Where(static entity => !Specimens.IsGhost(entity))
            .Select(TemplateOf).Where(Fits).DistinctBy(static template => template!.Id).Count() ?? 0;

    private static VOParkObjectTemplate? TemplateOf(GameEntity entity) => entity.GetModule<ParkObjectDataProvider>()?.Template;

    private bool Fits(VOParkObjectTemplate? template) => template is T fitting && CheckTemplateMatch(fitting);
}
