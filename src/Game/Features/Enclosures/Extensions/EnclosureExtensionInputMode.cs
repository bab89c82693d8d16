/*
 * Sells blocks of ground to an enclosure, one block at a time. The base moves the mark among the
 * candidates and adds the marked block to the enclosure as a preview; a confirmation ends in
 * CommitInternal, which buys that block while the preview still stands. After a purchase a new
 * mode of the same kind starts from the mark's cell, because the grid, the shape and the
 * candidates belong to one instance and describe the enclosure before it grew.
 */
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Economy.Modifiers;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Input.Placing;
using Halvorn.Fennic.Input.Placing.Bar;
using Halvorn.Fennic.Progress.Events;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Enclosures;
using Halvorn.Fennic.Ui.ParkTexts;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;
using SkiaSharp;

namespace Halvorn.Fennic.Features.Enclosures.Extensions;

/// <summary>Runs while the player chooses where an enclosure is to grow. Each block that he buys begins it anew.</summary>
/// <param name="enclosure">Which one.</param>
/// <param name="lastCell">The mark begins as near to it as it can.</param>
public class EnclosureExtensionInputMode(GameEntity enclosure, Cell? lastCell = null)
    : EnclosureBlockInputMode(
        enclosure, lastCell, block => new EnclosureExtensionPlacableModule(block, () => CalcPrice(enclosure), enclosure))
{
    /// <summary>
    /// Kept so that the price shown and the price charged agree; the subscription in Start renews
    /// it when events change.
    /// </summary>
    private IBasePrice price = CalcPrice(enclosure);
    private MessageSubscriptionToken? eventToken;

    /// <summary>Of one block.</summary>
    public override IBasePrice Price => price;

    public override string Title => Loca.Get("extend_enclosure");

    public override RoomMates? RoomMates => Provider.Template.SharedInCurrentPark ? null : Provider.RoomMates;

    /// <summary>
    /// Worked out once, from the shape without the preview, so the choice stays the same while the
    /// mark wanders.
    /// </summary>
    protected override IReadOnlyList<EnclosureBlock> Candidates => field ??= Grid.Around(Shape);

    /// <summary>The mark may lie behind a house, where nobody sees what is wrong with it.</summary>
    protected override string Manual => HasRoom(Enclosure) ? base.Manual : NotPlacableReason.NotEnoughPlace.Display;

    /// <summary>
    /// MoveToStartPos asks this right after each move of the mark, so the check has to be made
    /// afresh.
    /// </summary>
    protected override bool Fits => PlacableModule.GetInvalidCells(out _, forceRefresh: true).Count == 0;

    /// <summary>With the best discount that runs for its type.</summary>
    public static IBasePrice CalcPrice(GameEntity enclosure)
    {
        var template = enclosure.GetModule<EnclosureDataProvider>()!.Template;
        // The discount is looked up by the lower-case key: Terra_Forest asks for "terra_forest".
        return template.ExtensionPrice.Less(ModifierProvider.Current.EnclosureExtension(template.Type.GetKey()));
    }

    /// <summary>Another block would fit beside the enclosure, whatever it costs.</summary>
    public static bool HasRoom(GameEntity enclosure)
    {
        // One blocked cell rules out its whole block. The present cells are read here and not
        // Shape, so a previewed block counts as part of the enclosure.
        var place = new EnclosureExtensionPlacableModule(enclosure, () => CalcPrice(enclosure), enclosure);
        return GridOf(enclosure).Around([.. enclosure.Spatial.OccupiedCells.Select(static cell => (cell.X, cell.Y))])
            .Exists(block => !block.Cells.Any(cell => place.IsCellBlocked(Cell.GetCell(cell.X, cell.Y))));
    }

    public override void Start()
    {
        // The price comes first, then the forced check, whose module works out the price too, and
        // last the display that depends on both.
        eventToken = Bus.Subscribe<EventsChangedMessage>(_ =>
        {
            price = CalcPrice(Enclosure);
            PlacableModule.GetInvalidCells(out var _, forceRefresh: true);
            RenewInvalidCells();
        });
        base.Start();
    }

    public override IEnumerable<InputModeButtonConfig> GetButtonConfigs() =>
        [new("icon_downsize_enclosure", ToggleInputMode, "downsize_enclosure")];

    public override void ToggleInputMode()
    {
        // If no extension may be removed, the click does nothing and this mode goes on.
        if (Provider.MayRemoveEnclosureExtensions()) HandOver(cell => new RemoveEnclosureExtensionInputMode(Enclosure, cell));
    }

    protected override bool ValidateStart()
    {
        // Empty means that the grid offers no block at all; blocked ground is judged by Fits and
        // HasRoom.
        if (Candidates.Count == 0) Tell("extend_enclosure_impossible_text", "extend_enclosure");
        return Candidates.Count > 0;
    }

    protected override void Preview(CellSet block, bool shown)
    {
        // Must mirror the other branch exactly: the base hands back the same cells it had added,
        // even when the mark has moved on.
        if (shown) Enclosure.Spatial.AddGlobalOccupiedCells(block);
        else Enclosure.Spatial.RemoveGlobalOccupiedCells(block);
    }

    protected override void CleanUp()
    {
        base.CleanUp();
        // Every purchase starts another mode, and without this the ended ones would still answer
        // event changes.
        eventToken?.Dispose();
    }

    protected override void CommitInternal()
    {
        if (!Buy())
        {
            // Nothing was paid, so the previewed block must go; after a purchase it stays as real
            // ground.
            ResetEnclosure();
            return;
        }

        Bus.Publish(new ShowScrollingMessageMessage(
            this, $"-{StringUtils.FormatNumber(Price.Amount)}", SKColors.Red, Entity.Spatial.CenterCell, icon: Price.GetIcon()));
        HandOver(cell => new EnclosureExtensionInputMode(Enclosure, cell));
    }

    /// <summary>If not, the player is told why.</summary>
    private bool Buy()
    {
        // False means either too little money or a refused request; only the first gets its text
        // here.
        if (ServiceLocator.GetService<IBalanceProvider>().HasSufficientBalance(Price) == PaymentFailure.None)
        {
            return ServiceLocator.GetService<IPaymentManager>()
                .ExecuteRequest(new ExtendEnclosureRequest(Provider, Price, Entity.Spatial.CenterCell));
        }

        Tell("popup_insufficient_balance_text", "popup_insufficient_balance_title");
        return false;
    }

    private void Tell(string textKey, string titleKey) =>
        Bus.Show(new ShowTextMessage(this, Loca.Get(textKey), Loca.Get(titleKey), Icons.ATTENTION));
}
