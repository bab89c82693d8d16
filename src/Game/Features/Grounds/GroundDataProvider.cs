using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Service;
using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Extensions;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Grounds;

/// <summary>Ties a tile of a path to what the server stores of it.</summary>
public sealed class GroundDataProvider(GameEntity owner, VOGroundTemplate template, VOGround data)
    : ParkObjectDataProvider<VOGroundTemplate, VOGround>(owner, template, data, GameEntityTypeZaz.GROUNDS),
        IContextMenuProvider, IContextMenuButtonProvider
{
    public override string CreateAction => "createGround";

    /// <summary>The way to the entrance can be paved anew, but not taken up.</summary>
    public bool AvoidContextMenuWhenHandled => !OnOwnLand;

    public Type ContextMenu => typeof(GroundContextMenu);

    public bool OnOwnLand => ServiceLocator.GetService<IExtensionManager>().IsPositionUnlocked(Owner.Spatial.Cell.X, Owner.Spatial.Cell.Y);

    protected override string UpdateAction => "updateGround";

    protected override string DefaultRemovalAction => "removeGround";

    protected override string DefaultSound => "path_place";

    /// <summary>The tiles on a cell. There are two while one is being laid over the other.</summary>
    public static IEnumerable<GroundDataProvider> At(Cell cell) => ServiceLocator.GetService<IInstanceManager>().Current.EntityManager
        .GetEntitiesAt(cell).Select(static entity => entity.GetModule<GroundDataProvider>()).OfType<GroundDataProvider>();

    public IEnumerable<ContextMenuButtonConfig> GetButtonConfig()
    {
        if (!ServiceLocator.GetService<IUnlockManager>().IsFeatureUnlocked(UnlockableFeature.ContextMenusDeleteButton)) yield break;

        yield return new()
        {
            Icon = Icons.ICON_BACK_TO_INVENTORY, ToolTip = Loca.Get("remove"), Priority = 5,
            ClickDelegate = _ => CommitEntityRemoval(false),
        };
        yield return SellButton;
    }

    /// <summary>Litter doesn't come along, nor does it stay where no path is any more.</summary>
    public override void CommitUpdate()
    {
        Owner.GetModule<IWalkableModule>()?.CollectWaste();
        RemoveTileBelow();
        base.CommitUpdate();
    }

    /// <summary>One that was stored twice goes like any other, without a word.</summary>
    public override void CommitEntityRemoval(bool duplicateRemoval)
    {
        if (IsMine) Owner.GetModule<IWalkableModule>()?.CollectWaste();
        base.CommitEntityRemoval(duplicateRemoval: false);
    }

    /// <summary>The tile whose place it takes goes to the warehouse.</summary>
    /// <returns>False if there is none.</returns>
    public bool RemoveTileBelow()
    {
        var below = At(Owner.Spatial.Cell).FirstOrDefault(other => other != this);
        below?.CommitEntityRemoval(false);
        return below is not null;
    }
}
