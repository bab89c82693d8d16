/*
 * Joins a placed decoration's template and data with its buttons, its popularity and the names of
 * its server actions. The container module of an enclosure sets EnclosureEntity when the
 * decoration comes or goes, and the buttons look through it for needs of the animals. A move ends
 * in an update command, a removal takes the decoration out of the container before the base makes
 * its command.
 */
using Halvorn.Core.Entities;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Popularity;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Input.Placing;
using Halvorn.Fennic.Park.Commands;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rendering.Entities;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Enclosures.Decorations;

/// <summary>Ties a decoration in an enclosure to what the server stores of it.</summary>
public sealed class EnclosureDecoDataProvider(GameEntity owner, VOEnclosureDecoTemplate template, VOEnclosureDeco data)
    : ParkObjectDataProvider<VOEnclosureDecoTemplate, VOEnclosureDeco>(owner, template, data, GameEntityTypeZaz.ENCLOSURE_DECO),
        IPopularityGranter, IEnclosureObjectModule, IContextMenuProvider, IContextMenuButtonProvider, IWaterLevelTransformListener
{
    /// <summary>
    /// Null while no container has it registered; EnclosureContainerModule writes it, so a change
    /// made elsewhere would leave the container's contents out of step.
    /// </summary>
    public GameEntity? EnclosureEntity { get; set; }

    public int Popularity => Template.Popularity;

    public bool NeedsWaterLevelTransform => Template.AllowedEnclosureType == EnclosureType.Water;

    public bool AvoidContextMenuWhenHandled => false;

    public Type ContextMenu => typeof(EnclosureDecoContextMenu);

    public override string ResourcePackName => "enclosureDecoVariants";

    public override string CreateAction => ForPark("createEnclosureDeco");
    protected override string UpdateAction => ForPark("updateEnclosureDeco");
    protected override string DefaultRemovalAction => ForPark("removeEnclosureDeco");

    /// <summary>The animals come first: while they need something, nothing is taken from them.</summary>
    public IEnumerable<ContextMenuButtonConfig> GetButtonConfig()
    {
        // Comparing with true lets a missing enclosure count as one without needs. In the rehab
        // park needs don't matter.
        var mayLeave = BaseParkManager.InRehab
            || EnclosureEntity?.GetModule<EnclosureDataProvider>()?.HasActiveNeed != true;
        var sell = SellButton;
        sell.Enabled = mayLeave;
        // Set before the remove button is made, because that borrows this tooltip while both are
        // disabled.
        if (!mayLeave) sell.ToolTip = Loca.Get(NotPlacableReason.EnclosureHasNeed.Display);
        yield return new()
        {
            Icon = Icons.ICON_BACK_TO_INVENTORY, ToolTip = mayLeave ? Loca.Get("remove") : sell.ToolTip, Enabled = mayLeave,
            Priority = sell.Priority, ClickDelegate = OnRemoveClicked,
        };
        yield return sell;
    }

    public void OnRemoveClicked(ContextMenuButton button) => CommitEntityRemoval(duplicateRemoval: false);

    protected override UpdateEntityCommand CreateUpdateCommand() => new UpdateEnclosureDecoCommand(UpdateAction, this);

    protected override RemoveEntityCommand RemoveEntityCommand(bool duplicateRemoval)
    {
        // Making the command already changes the enclosure: EnclosureEntity becomes null, the
        // stage is reset, and animals with an invalid position look for a new one. The id in the
        // data stays as it was.
        EnclosureEntity?.GetModule<EnclosureContainerModule>()?.UnregisterContainedEntity(Owner);
        return base.RemoveEntityCommand(duplicateRemoval);
    }
}
