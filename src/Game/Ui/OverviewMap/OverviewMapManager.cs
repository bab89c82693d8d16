/*
 * Paints the park into an image with one pixel for each cell and keeps what the map needs besides:
 * the entities met while painting, the land for sale and the selection. Messages from the bus and
 * changes of the selection only mark the picture as outdated; DrawMap does the work when it is
 * called. It first makes new buffers if the park was forgotten, then paints land, enclosures,
 * decorations, buildings and grounds in that order and replaces MapTexture.
 */
using System.Runtime.InteropServices;
using Halvorn.Core.Application;
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Extensions;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Integrations.Videos;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Progress.Levels;
using SkiaSharp;

namespace Halvorn.Fennic.Ui.OverviewMap;

/// <inheritdoc cref="IOverviewMapManager"/>
public sealed class OverviewMapManager(IMessageBus messageBus, IInstanceManager instances, IExtensionManager extensions)
    : InitializableService(messageBus), IOverviewMapManager
{
    private static readonly (int X, int Y)[] Around = [(-1, 0), (-1, 1), (-1, -1), (0, 1), (0, -1), (1, -1), (1, 1), (1, 0)];

    /// <summary>
    /// Filled by painting. Disposed entities leave it at the next painting, all others when the
    /// park is forgotten.
    /// </summary>
    private readonly HashSet<GameEntity> entities = [];
    private readonly List<IParkExtension> buyable = [], locked = [];

    /// <summary>Row by row from the south, and for each cell the number of the thing that was last painted there.</summary>
    private SKColor[] colors = [];
    private int[] footprints = [];
    /// <summary>
    /// The number painted grows with each bordered thing, so old footprints never need clearing. It
    /// is raised before its first use, so the zeros of a new buffer match nothing.
    /// </summary>
    private int width, height, painted;
    /// <summary>
    /// The first asks for a repaint, the second for new buffers. DrawMap repaints only if isDirty
    /// is set, so whoever sets reset must set both.
    /// </summary>
    private bool isDirty = true, reset = true;

    public override int PriorityNum => 15;
    public IReadOnlySet<GameEntity> Entities => entities;
    public IReadOnlyList<IParkExtension> BuyableExtensions => buyable;
    public IReadOnlyList<IParkExtension> LockedExtensions => locked;
    /// <summary>
    /// Null until the first DrawMap. Each repaint disposes the old image, so whoever shows it has
    /// to fetch it again afterwards.
    /// </summary>
    public SKImage? MapTexture { get; private set; }

    public GameEntity? SelectedEntity
    {
        get;
        set
        {
            // Choosing one thing clears the other two through their setters. Those receive null
            // and so clear nothing further, which ends the chain.
            if (field == value) return;
            (field, isDirty) = (value, true);
            if (value is not null) (SelectedExtension, SelectedVideo) = (null, null);
        }
    }

    public IParkExtension? SelectedExtension
    {
        get;
        set
        {
            if (field == value) return;
            (field, isDirty) = (value, true);
            if (value is not null) (SelectedEntity, SelectedVideo) = (null, null);
        }
    }

    public VideoAdPinProvider? SelectedVideo
    {
        // A pin that has been destroyed meanwhile reads as no selection, though the field still
        // holds it.
        get => field is { Destroyed: false } ? field : null;
        set
        {
            if (field == value) return;
            (field, isDirty) = (value, true);
            if (value is not null) (SelectedEntity, SelectedExtension) = (null, null);
        }
    }

    public void DrawMap()
    {
        if (reset) ResetMap();
        if (isDirty) Draw();
    }

    protected override void InitializeSelf()
    {
        // A message only sets the flag, so a hundred changes between two calls of DrawMap cost one
        // repaint.
        Watch<EntitiesAddedMessage>();
        Watch<EntityMovedMessage>();
        Watch<EntityRotatedMessage>();
        Watch<EntityDeformedMessage>();
        Watch<EntitiesRemovedMessage>();
        Watch<ParkExtendedMessage>();
        Watch<EnclosureNeedChangedMessage>();
        Watch<EntranceConnectionChangedMessage>();
        Watch<LevelUp>();
        AddSubscribtionForCleanup(Bus.Subscribe<ParkSwitchedMessage>(_ => Forget()));
        IsInitializedSelf = isDirty = reset = true;
    }

    protected override void DeInitializeSelf() => Forget();

    private void Watch<T>() where T : class, IMessage => AddSubscribtionForCleanup(Bus.Subscribe<T>(_ => isDirty = true));

    private void Forget()
    {
        (SelectedEntity, SelectedExtension, reset, isDirty) = (null, null, true, true);
        entities.Clear();
    }

    private void ResetMap()
    {
        // The buffers cover the greatest size the park can reach, so extending it needs no new
        // ones.
        extensions.GetMaxParkSize(out width, out height);
        (colors, footprints, reset) = (new SKColor[width * height], new int[width * height], false);
        // This happens only on a reset. Cells that no land or thing covers keep this colour
        // through all repaints.
        Array.Fill(colors, OverviewMapBorderColors.EmtpyNodeColor);
    }

    /// <summary>What comes later covers what came before, and the land covers all that has gone.</summary>
    private void Draw()
    {
        entities.RemoveWhere(static entity => entity.Disposed);
        DrawParkExtensions();
        var park = instances.Current.EntityManager;
        foreach (var entity in park.GetEntitiesOfType(GameEntityTypeZaz.ENCLOSURES)) DrawEnclosure(entity);
        foreach (var entity in park.GetEntitiesOfType(GameEntityTypeZaz.DECORATIONS))
            DrawGameEntity(entity, OverviewMapBorderColors.DecorationsColor);
        foreach (var entity in park.GetEntitiesOfType(GameEntityTypeZaz.BUILDINGS)) DrawBuilding(entity);
        foreach (var entity in park.GetEntitiesOfType(GameEntityTypeZaz.GROUNDS))
            DrawGameEntity(entity, entity.GetModule<NavRectEntityModule>() is { Rect.ConnectedWithEntrance: true }
                ? OverviewMapBorderColors.GroundConnected : OverviewMapBorderColors.GroundDisconnected);

        MapTexture?.Dispose();
        // The pixels are copied, so the next repaint can write to colors without touching this
        // image. An SKColor lies in memory as blue, green, red, alpha on little-endian machines
        // and isn't premultiplied, hence the format.
        MapTexture = SKImage.FromPixelCopy(
            new SKImageInfo(width, height, SKColorType.Bgra8888, SKAlphaType.Unpremul), MemoryMarshal.AsBytes<SKColor>(colors));
        // Cleared last: if painting throws, the next DrawMap tries again.
        isDirty = false;
    }

    private void DrawParkExtensions()
    {
        buyable.Clear();
        locked.Clear();
        // Fill and border are the same here, so no seams show between the player's own pieces.
        foreach (var land in extensions.GetUserExtensions())
            DrawRect(land, OverviewMapBorderColors.ParkBaseColor, OverviewMapBorderColors.ParkBaseColor);
        // Without a known level it counts as 0, and all land that asks for more is locked.
        var level = ServiceLocator.GetService<IUserLevelProvider>().Level?.Level ?? 0;
        foreach (var id in extensions.GetAvailableExtensions())
        {
            if (extensions.GetExtension(new MongoId(id)) is not { } land) continue;
            // At level 5, land of level 5 can be bought and land of level 6 is locked.
            var tooEarly = level < land.Level;
            (tooEarly ? locked : buyable).Add(land);
            var (fill, border) = tooEarly
                ? (OverviewMapBorderColors.LockedExtensionColor, OverviewMapBorderColors.LockedExtensionBorderColor)
                : (OverviewMapBorderColors.ParkExtensionColor, OverviewMapBorderColors.ParkExtensionBorderColor);
            DrawRect(land, fill, land == SelectedExtension ? OverviewMapBorderColors.SelectedEntityColor : border);
        }
    }

    private void DrawEnclosure(GameEntity entity)
    {
        if (entity.GetModule<EnclosureDataProvider>() is not { } enclosure) return;
        var fill = OverviewMapBorderColors.EnclosureColors.GetValueOrDefault(enclosure.Template.Type, OverviewMapBorderColors.ParkBaseColor);
        var inOrder = !enclosure.HasActiveNeed && enclosure.Data.ConnectedToEntrance;
        DrawGameEntityWithBorder(entity, fill,
            inOrder ? OverviewMapBorderColors.EnclosureInnerBorder : OverviewMapBorderColors.EnclosureInnerBorderNeed,
            inOrder ? OverviewMapBorderColors.EnclosureOuterBorder : OverviewMapBorderColors.EnclosureOuterBorderNeed);
    }

    /// <summary>Stores, the entrance and some others are only seen by their markers.</summary>
    private void DrawBuilding(GameEntity entity)
    {
        // Added before the type is looked at, so that buildings which aren't painted are still
        // found in Entities.
        entities.Add(entity);
        if (entity.GetModule<BuildingDataProvider>()?.BuildingType is not { } type) return;
        if (type == BuildingType.WASTE_BIN)
        {
            var bin = OverviewMapBorderColors.WasteBinColor;
            DrawGameEntityWithBorder(entity, bin, bin, bin);
        }
        else if (OverviewMapBorderColors.SpecialBuildingColors.TryGetValue(type, out var fill))
        {
            // A type without border colours of its own gets the fill there and so looks plain.
            DrawGameEntityWithBorder(entity, fill,
                OverviewMapBorderColors.SpecialBuildingInnerBorderColors.GetValueOrDefault(type, fill),
                OverviewMapBorderColors.SpecialBuildingOuterBorderColors.GetValueOrDefault(type, fill));
        }
    }

    private void DrawRect(IParkExtension land, SKColor fill, SKColor border)
    {
        // A piece of 3 by 3 gets eight border cells around one of fill; one that is only two cells
        // wide is all border.
        for (var column = 0; column < land.Width; column++)
            for (var row = 0; row < land.Height; row++)
            {
                var edge = column == 0 || row == 0 || column == land.Width - 1 || row == land.Height - 1;
                SetPixel(land.CellX + column, land.CellY + row, edge ? border : fill);
            }
    }

    private void DrawGameEntity(GameEntity entity, SKColor color)
    {
        entities.Add(entity);
        foreach (var cell in entity.Spatial.OccupiedCells) SetPixel(cell.X, cell.Y, color);
    }

    /// <summary>The cells at its edge get the outer colour, those within them the inner one.</summary>
    private void DrawGameEntityWithBorder(GameEntity entity, SKColor fill, SKColor inner, SKColor outer)
    {
        entities.Add(entity);
        if (entity == SelectedEntity) inner = outer = OverviewMapBorderColors.SelectedEntityColor;
        painted++;
        // All cells must be marked before the first is tested, or neighbours still to come would
        // count as outside. A square of 5 by 5 ends up with 16 outer cells, 8 inner ones and one
        // of fill.
        foreach (var cell in entity.Spatial.OccupiedCells)
            if (Holds(cell.X, cell.Y)) footprints[cell.X + cell.Y * width] = painted;
        foreach (var cell in entity.Spatial.OccupiedCells)
            SetPixel(cell.X, cell.Y, !IsSurrounded(cell.X, cell.Y, 1) ? outer : !IsSurrounded(cell.X, cell.Y, 2) ? inner : fill);
    }

    /// <summary>The thing that is being painted covers all eight cells at this distance.</summary>
    private bool IsSurrounded(int x, int y, int distance)
    {
        foreach (var (across, up) in Around)
        {
            var (nextX, nextY) = (x + across * distance, y + up * distance);
            // Cells beyond the map count as not covered, so a thing at the map's edge has its
            // border there too. The check must come first, as it also guards the index.
            if (!Holds(nextX, nextY) || footprints[nextX + nextY * width] != painted) return false;
        }
        return true;
    }

    private void SetPixel(int x, int y, SKColor color)
    {
        // Cells off the map are dropped. Without the check, x equal to width would colour the
        // first cell of the next row.
        if (Holds(x, y)) colors[x + y * width] = color;
    }

    private bool Holds(int x, int y) => x >= 0 && y >= 0 && x < width && y < height;
}
