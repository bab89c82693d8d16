using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Enclosures.Decorations;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Input.Placing;
using Halvorn.Fennic.Input.Placing.Bar;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Enclosures;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Features.Enclosures.Extensions;

/// <summary>Runs while the player chooses the block that an enclosure is to give up, for as long as it can spare one.</summary>
/// <param name="enclosure">Which one.</param>
/// <param name="lastCell">The mark begins as near to it as it can.</param>
public class RemoveEnclosureExtensionInputMode(GameEntity enclosure, Cell? lastCell = null)
    : EnclosureBlockInputMode(enclosure, lastCell, static block => new EnclosureExtensionRemoveModule(block))
{
    private readonly List<NotPlacableReason> reasons = [];

    /// <summary>What the player gets back.</summary>
    public override IBasePrice Price => field ??= new VOPrice(Provider.Template.ExtensionSellPrice, Currency.Default);

    public override bool PriceIsRefund => true;

    public override string Title => Loca.Get("downsize_enclosure");

    protected override IReadOnlyList<EnclosureBlock> Candidates => field ??= Grid.Within(Shape);

    protected override bool Fits => ExtensionMayBeRemoved(Entity.Spatial.Cell);

    public override IEnumerable<InputModeButtonConfig> GetButtonConfigs() =>
        [new("icon_enlargen_enclosure", ToggleInputMode, "extend_enclosure")];

    public override void ToggleInputMode() => HandOver(cell => new EnclosureExtensionInputMode(Enclosure, cell));

    /// <summary>
    /// A need may have come up since the block was chosen. What stands there goes into the warehouse, and the player is asked if that costs
    /// him anything.
    /// </summary>
    public override void ConfirmPlacement(PlacementConfirmed confirmed)
    {
        RenewInvalidCells();
        if (Invalid) ShowMessages(Entity.Spatial.CenterCell);
        else if (Provider.Container.Touching<EnclosureObjectDataProvider>(Chosen)
                 .Any(static thing => thing.Data.Charges > 0 || thing.IsBeingUpgraded))
            Bus.Show(new ShowTextMessageYesNo(
                this, Loca.Get("remove_extension_loose_charges_text"), Title, "", _ => base.ConfirmPlacement(confirmed)));
        else base.ConfirmPlacement(confirmed);
    }

    /// <summary>Without the block that has its corner there, the rest is still in one piece.</summary>
    public bool ExtensionMayBeRemoved(Cell corner) => BlockGrid.CanSpare(Shape, Chosen with { X = corner.X, Y = corner.Y });

    /// <summary>All that would go with the chosen block may be taken out now.</summary>
    public bool ValidateEnclosureObjectRemoval()
    {
        reasons.Clear();
        var container = Provider.Container;
        if (container.Touching<EnclosureObjectDataProvider>(Chosen).Any(static thing => thing.IsNeededForBreeding))
            reasons.Add(NotPlacableReason.NeededForBreeding);
        else if (Provider.HasActiveNeed && container.Touching<EnclosureDecoDataProvider>(Chosen).Any())
            reasons.Add(NotPlacableReason.EnclosureHasNeed);
        return reasons.Count == 0;
    }

    protected override bool ValidateStart() => Candidates.Count > 0;

    protected override void Preview(CellSet block, bool shown)
    {
        if (shown) Enclosure.Spatial.RemoveGlobalOccupiedCells(block);
        else Enclosure.Spatial.AddGlobalOccupiedCells(block);
    }

    /// <summary>The block is red whether it may go or not: only the button tells.</summary>
    protected override void RenewInvalidCells()
    {
        if (Buttons is null) return;

        reasons.Clear();
        (Invalid, InvalidReasons) = (!Fits || !ValidateEnclosureObjectRemoval(), reasons);
        Buttons.ConfirmEnabled = !Invalid;
        ShowCells([], OccupiedCells, []);
        if (!Invalid) Buttons.Animate();
    }

    protected override void CommitInternal()
    {
        new RemoveEnclosureExtensionCommand(Provider, Chosen).Execute();
        if (Provider.MayRemoveEnclosureExtensions()) HandOver(cell => new RemoveEnclosureExtensionInputMode(Enclosure, cell));
    }
}
