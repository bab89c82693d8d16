/*
 * Turns messages into marks on cells and arrows beside them. OnAwake makes three sets of marks and
 * an arrow for each side, and the handlers that Init subscribes work on these, so OnAwake has to
 * run first. Cell messages go through Show, which finds a height and a tile type for each cell.
 * Arrow messages go to ShowMoveArrows, which lays the arrows around the bounds of the cells.
 */
using System.Numerics;
using Halvorn.Core.Application;
using Halvorn.Core.Cells;
using Halvorn.Core.Tiles;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Park;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Rendering.Grounds;
using Halvorn.Fennic.Rendering.Terrain;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Input.Placing.Overlays;

/// <summary>Marks cells green, red or pale and puts arrows around them, as messages ask for it. All of it goes with the park.</summary>
public sealed class CellOverlayRenderComponent : ViewModelBehavior
{
    private const float CELL_YOFFSET = 0.03f, MaxArrowScale = 4;

    /// <summary>In the order of the bits of <see cref="ShowMoveArrowsMessage.Direction"/>.</summary>
    private static readonly (string Name, string Icon, Vector2 Direction)[] Sides =
    [
        ("ArrowXPos", "step-right", new(1, 0)), ("ArrowYPos", "step-up", new(0, 1)),
        ("ArrowXNeg", "step-left", new(-1, 0)), ("ArrowYNeg", "step-down", new(0, -1)),
    ];

    private MoveArrow[] arrows = [];

    public Template ArrowTemplate = null!;

    public CellMarks Valid { get; private set; } = null!;

    public CellMarks Invalid { get; private set; } = null!;

    public CellMarks Neutral { get; private set; } = null!;

    protected override void OnAwake()
    {
        base.OnAwake();
        Valid = new(Object, "ValidCell", Theme.Colours.FreeCell, 0.7f);
        Invalid = new(Object, "InvalidCell", Theme.Colours.TakenCell, 0.7f);
        Neutral = new(Object, "NeutralCell", Theme.Colours.Cream, 0.4f);
        arrows = [.. Sides.Select(side =>
        {
            var arrow = ArrowTemplate.Create(Object).Find<MoveArrow>()!;
            (arrow.Button.Object.Name, arrow.Button.Icon, arrow.Direction) = side;
            return arrow;
        })];
        // Hides the arrows that the template has just made until a message asks for them; it needs
        // all three sets of marks to exist.
        HideAll();
    }

    protected override void Init()
    {
        base.Init();
        ListenTo<ShowValidCellsMessage>(message => Show(Valid, message, hideOld: true));
        ListenTo<ShowNeutralCellsMessage>(message => Show(Neutral, message, hideOld: true));
        // Red marks can pile up: with HideOld false, a cell shown twice has two marks, and each
        // mention in a HideInvalidCellsMessage takes off one.
        ListenTo<ShowInvalidCellsMessage>(message => Show(Invalid, message, message.HideOld));
        ListenTo<HideInvalidCellsMessage>(message =>
        {
            foreach (var cell in message.Cells) Invalid.Hide(cell);
        });
        ListenTo<ShowMoveArrowsMessage>(ShowMoveArrows);
        ListenTo<ParkSwitchingMessage>(_ => HideAll());
        ListenTo<DeInitializeApplicationMessage>(_ => HideAll());
    }

    private void Show(CellMarks marks, ShowCellsMessage message, bool hideOld)
    {
        if (hideOld) marks.HideAll();

        var (shape, terrain) = (message.Shape, Services.GetService<ITerrainManager>());
        foreach (var cell in message.Cells)
        {
            // Without RimCells or a Chunk, as in a default shape, the type falls back to
            // Tile.CENTRAL.
            var tile = shape.RimCells?.Contains(cell) == true ? shape.Chunk?.getTile(cell.X, cell.Y) : null;
            // What is in the way has to be marked too: a jetty, or the raised floor of an enclosure.
            var ground = terrain.GetTerrainAt(cell.X, cell.Y).Is3DTerrain ? ParkHeights.Islands : 0;
            // The offset isn't added to GroundAt: with ground 0, offset 0.1 and a surface at 0.5,
            // the mark lies at 0.5.
            var height = MathF.Max(ground + shape.HeightOffset, ParkHeights.GroundAt(cell.CenterWorldPos()));
            marks.Show(cell, height, shape.CellMargin, tile?.type ?? Tile.CENTRAL);
        }
    }

    private void ShowMoveArrows(ShowMoveArrowsMessage message)
    {
        var cells = message.Cells as CellSet ?? CellSet.FromCells(message.Cells);
        var bounds = cells.Bounds;
        var half = new Vector2(bounds.Width, bounds.Height) / 2;
        var height = message.HeightOffset + CELL_YOFFSET + ParkHeights.Islands;
        // The narrower side decides: 2 by 3 cells give 3, and from 3 by 3 on it stays at 4.
        var scale = MathF.Min(MaxArrowScale, Math.Min(bounds.Width, bounds.Height) + 1);
        for (var i = 0; i < arrows.Length; i++)
        {
            // One cell beyond the edge: bounds of 2 by 3 at (4, 6) have their middle at (5, 7.5),
            // so the arrow toward larger X rests at (7, 7.5).
            var place = new Vector2(bounds.X, bounds.Y) + half + arrows[i].Direction * (half + Vector2.One);
            // Bit i belongs to Sides[i], so the two orders must agree.
            if (cells.Count == 0 || ((int)message.Directions & 1 << i) == 0) arrows[i].Object.ActiveSelf = false;
            else arrows[i].Show(new(place.X, height, place.Y), scale, message.ArrowsInvalid);
        }
    }

    private void HideAll()
    {
        Valid.HideAll();
        Invalid.HideAll();
        Neutral.HideAll();
        foreach (var arrow in arrows) arrow.Object.ActiveSelf = false;
    }
}
