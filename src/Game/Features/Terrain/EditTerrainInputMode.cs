/*
 * Paints terrain straight into the terrain manager while the pointer is dragged, and keeps the old
 * land so that it can be put back. SetDown begins a stroke, OnCurrentCellSet follows it block by
 * block, and WetPaint records each block with its price. A changed price goes to the confirm
 * button and, as a message, to the palette. ConfirmPlacement asks the player and executes the
 * request, and cancelling wipes the paint off. Start has to run first, because it takes the
 * snapshot that the request is given.
 */
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Enclosures.Grounds;
using Halvorn.Fennic.Features.Extensions;
using Halvorn.Fennic.Input.Placing;
using Halvorn.Fennic.Input.Placing.Bar;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Rendering.Terrain;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Rules.Terrain;
using Halvorn.Fennic.Ui.Hud;
using Halvorn.Fennic.Ui.ParkTexts;
using Halvorn.Fennic.Ui.Sprites;
using SkiaSharp;

namespace Halvorn.Fennic.Features.Terrain;

/// <summary>Runs while the player paints the land. He sees it at once, and it stays only if he pays the fuel for it.</summary>
public class EditTerrainInputMode : InputMode, ICommittableInputMode, IPlacementInputMode, IButtonProviderInputMode
{
    private readonly IMessageBus bus = ServiceLocator.GetService<IMessageBus>();
    private readonly ITerrainManager terrain = ServiceLocator.GetService<ITerrainManager>();
    private readonly IExtensionManager extensions = ServiceLocator.GetService<IExtensionManager>();
    private readonly Instance park = ServiceLocator.GetService<IInstanceManager>().Current;
    private readonly List<NotPlacableReason> reasons = [];
    private readonly VOPrice price = new(0, Currency.Fuel);
    private readonly WetPaint paint;
    private Dictionary<string, byte[]> before = [];
    private PlacementButtonProvider? buttons;
    private ITerrainTemplate? active;
    private bool panning, running;

    /// <summary>Where the pointer was last, while it is down.</summary>
    private Cell? brush;

    public EditTerrainInputMode() => paint = new(terrain);

    public override bool ShouldScrollAtBorder => true;

    /// <summary>
    /// Nothing has been painted yet when the buttons arrive, so confirming is shut until
    /// OnCurrentCellSet sees a price.
    /// </summary>
    public virtual PlacementButtonProvider ButtonProvider { set => (buttons = value).ConfirmEnabled = false; }

    public virtual IBasePrice Price => price;

    public string Title => Loca.Get("edit_terrain_title");

    /// <summary>A mark for each cell of the park, for a brush that has to know where it has been.</summary>
    protected bool[,] ChangedCells
    {
        // The grid is made on first use, so a mode that never asks for the marks doesn't pay for a
        // whole park of them.
        get => field ??= new bool[ParkGrid.Size, ParkGrid.Size];
        private set;
    }

    public override void Start()
    {
        (running, before) = (true, terrain.GetSerializedTerrainData());
        // Tells the palette to open. CleanUp sends the counterpart that hides it.
        bus.Publish(new ToggleEditTerrainMessage(this, true));
    }

    /// <summary>The one that is chosen already is put away.</summary>
    public void SetActiveTerrain(string id) => active = terrain.GetTemplate(id) is var chosen && chosen == active ? null : chosen;

    /// <summary>Forgets the marks. The paint stays.</summary>
    public void ResetMap() => ChangedCells = new bool[ParkGrid.Size, ParkGrid.Size];

    public void ToggleDragMode()
    {
        panning = !panning;
        buttons?.RefreshCustomButtons();
    }

    public virtual IEnumerable<InputModeButtonConfig> GetButtonConfigs() =>
    [
        panning ? new(Icons.TERRAIN_INPUT_MODE, ToggleDragMode, "edit_terrain_tool_paint") : new("camera_pan", ToggleDragMode, "tool_pan"),
    ];

    public override bool IsHotZone(Cell cell) => !panning;

    public override void SetDown(bool down, Cell cell, GameEntity? entity)
    {
        // This only sets where the stroke starts. Without a brush OnCurrentCellSet ignores the
        // pointer, so moving it while it is up paints nothing.
        brush = down ? cell : null;
        if (down) return;

        // Refusals are gathered during the stroke and shown on release, one message for each
        // different reason. Ten occupied blocks in one stroke give one message, not ten.
        foreach (var reason in reasons) bus.Publish(new ShowScrollingMessageMessage(this, Loca.Get(reason.Display), SKColors.White, cell));
        reasons.Clear();
    }

    public virtual void ConfirmPlacement(PlacementConfirmed confirmed)
    {
        // Enter may be pressed in the middle of a stroke, which would go on behind the question.
        brush = null;
        var request = new ChangeTerrainRequest(terrain, before, paint);
        request.ShowConfirmationPopup(
            Loca.Get("edit_terrain_confirmation_popup_title"), Loca.Get("edit_terrain_confirmation_popup_text"), _ =>
            {
                if (running && ServiceLocator.GetService<IPaymentManager>().ExecuteRequest(request)) confirmed(true);
            }, "");
    }

    /// <summary>A quick hand jumps over whole blocks, so the way between two places is painted too.</summary>
    protected override void OnCurrentCellSet(Cell? cell, bool changed)
    {
        if (panning || active is null || cell is null || brush is not { } from) return;

        brush = cell;
        // The longer axis sets the number of steps, so no cell on it is left out. From (10,10) to
        // (14,12) there are 4 steps, through (11,10), (12,11) and (13,11). The minimum of 1 avoids
        // a division by zero when the pointer is still on the cell where it went down, and that
        // cell is painted all the same.
        var steps = Math.Max(1, Math.Max(Math.Abs(cell.X - from.X), Math.Abs(cell.Y - from.Y)));
        // Both ends are included, and neighbouring steps often fall into the same block. That
        // costs nothing extra, since Paint skips land that is already there.
        for (var step = 0; step <= steps; step++)
            Paint(Painting.BlockOf(from.X + (cell.X - from.X) * step / steps, from.Y + (cell.Y - from.Y) * step / steps), active);
        if (price.Amount == paint.Price) return;

        price.Amount = paint.Price;
        buttons?.PriceDisplay.Price = price;
        // Painting everything back brings the price to 0 again, and then there is nothing to
        // confirm.
        buttons?.ConfirmEnabled = price.Amount != 0;
        bus.Publish(new UpdateUITerrainMessage(this, (int)price.Amount));
    }

    /// <summary>
    /// The terrain manager holds the paint since the stroke, so there is nothing left to write
    /// here.
    /// </summary>
    protected override void CommitInternal() { }

    protected override void CancelInternal() => paint.WipeOff();

    protected override void CleanUp()
    {
        // A question that is still open when the mode ends finds this false and charges nothing.
        running = false;
        bus.Publish(new ToggleEditTerrainMessage(this, false));
    }

    private void Paint((int X, int Y) block, ITerrainTemplate land)
    {
        // A single blocked cell refuses the whole block. If no cell is blocked, FirstOrDefault
        // gives the default of the enum, which must therefore stay None.
        var obstacle = Painting.CellsOf(block).SelectMany(cell => ObstaclesAt(cell.X, cell.Y, $"{land.Id}"))
            .FirstOrDefault(static found => found != PaintObstacle.None);
        if (obstacle == PaintObstacle.None)
        {
            // Locked ground and land that is already of this kind are passed over without a
            // message.
            if (extensions.IsPositionUnlocked(block.X, block.Y) && terrain.GetTerrainAt(block.X, block.Y) != land) paint.Paint(block, land);
            return;
        }

        var reason = obstacle switch
        {
            PaintObstacle.NeedsWater => NotPlacableReason.WaterTerrainNeeded,
            PaintObstacle.NeedsGround => NotPlacableReason.GroundTerrainNeeded,
            _ => NotPlacableReason.PlaceOccupied,
        };
        if (!reasons.Contains(reason)) reasons.Add(reason);
    }

    /// <summary>
    /// The obstacle of the cell itself comes before those of the things on it, so it decides the
    /// message. Agents count as well, and a thing without a placable module is judged by the
    /// default footing.
    /// </summary>
    private IEnumerable<PaintObstacle> ObstaclesAt(int x, int y, string land)
    {
        var type = BaseParkManager.CurrentParkType;
        return park.EntityManager.GetNonGroundEntitiesAt(Cell.GetCell(x, y), ignoreAgents: false)
            .Select(thing => Painting.Under(
                type, thing.HasModule<EnclosureGroundModule>(), thing.GetModule<GenericEntityPlacableModule>()?.Footing ?? default, land))
            .Prepend(Painting.At(type, x, y));
    }
}
