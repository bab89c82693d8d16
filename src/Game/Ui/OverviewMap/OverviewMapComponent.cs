using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Input;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Extensions;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Ui.OverviewMap;

/// <summary>The map of the park: it is zoomed by wheel, slider, buttons and two fingers, and a click chooses what lies there.</summary>
public sealed class OverviewMapComponent : ViewModelBehavior
{
    /// <summary>How much closer the greatest zoom is than the whole map.</summary>
    private const float Approach = 30;

    private const float ZoomStepButton = 0.03f, ZoomStepWheel = 0.08f, ZoomSpeedPinch = 1.5f;

    /// <summary>Cells around the player's own land that he sees at first.</summary>
    private const float Surroundings = 12;

    /// <summary>As a share of the screen: two fingers that only rest don't zoom.</summary>
    private const float ZoomThreshold = 0.1f;

    private IOverviewMapManager map = null!;
    private float currentZoom = 1, minZoomScale = 1, pinched;
    private bool isNew;

    public OverviewMapImage MapImage = null!;
    public MapView ScrollRect = null!;
    public OverviewMapOverlay Overlay = null!;
    public OverviewMapMenuButtons MenuButtons = null!;

    /// <summary>The lowest and the highest zoom.</summary>
    public Vector2 ZoomBounds { get; set; } = new(1, 2);

    /// <summary>Canvas units for the side of a cell.</summary>
    public float Scale { get; private set; } = 1;

    private Slider ZoomSlider => MenuButtons.ZoomSlider!;

    public void SetVisible(bool visible)
    {
        MapImage.Object.ActiveSelf = visible;
        Overlay.Object.Find<Element>()!.Alpha = visible ? 1 : 0;
    }

    /// <summary>Shows what has been painted anew.</summary>
    public void Refresh()
    {
        map.DrawMap();
        MapImage.Texture = map.MapTexture;
    }

    [Operation]
    public void SetZoomFromSlider() => ZoomTo(ZoomSlider.Value);

    [Operation]
    public void IncreaseZoom() => ZoomMap(ZoomStepButton);

    [Operation]
    public void DecreaseZoom() => ZoomMap(-ZoomStepButton);

    public void ZoomMap(float step)
    {
        if (MathF.Abs(step) < float.Epsilon) return;
        ZoomTo(currentZoom + step);
        ZoomSlider.Set(currentZoom);
    }

    /// <param name="x">Cells from the middle of the map.</param>
    /// <param name="y">The same to the north.</param>
    public void HandleOnClick(float x, float y)
    {
        var (cellX, cellY) = ((int)(x + map.MapTexture!.Width / 2f), (int)(y + map.MapTexture.Height / 2f));
        var found = Services.GetService<IInstanceManager>().Current.EntityManager.GetEntitiesAt(Cell.GetCell(cellX, cellY))
            .FirstOrDefault(static thing => thing.HasModule<EnclosureDataProvider>() || thing.HasModule<BuildingDataProvider>());
        if (found is not null)
        {
            if (found.GetModule<EnclosureDataProvider>() is not { } enclosure || CheckEnclosureFiltered(enclosure))
                Object.Call("OnMapIconClicked", found);
            return;
        }
        var land = Services.GetService<IExtensionManager>();
        if (!land.IsPositionUnlocked(cellX, cellY) && CheckExtensionsFiltered() && land.GetExtensionAt(cellX, cellY) is { } extension)
            Object.Call("OnMapIconClicked", extension);
    }

    /// <summary>The player sees enclosures of this kind.</summary>
    public bool CheckEnclosureFiltered(EnclosureDataProvider enclosure) =>
        OverviewMapFilter.GroupOf(enclosure.Template.Type) is not { } group || Shows(group);

    public bool CheckExtensionsFiltered() => Shows(FilterCategories.Extensions);

    protected override void registerServices()
    {
        base.registerServices();
        map = Services.GetService<IOverviewMapManager>();
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        ScrollRect.Wheeled += notches => ZoomMap(notches * ZoomStepWheel);
        (ZoomSlider.Least, ZoomSlider.Most) = (ZoomBounds.X, ZoomBounds.Y);
    }

    protected override void Init()
    {
        base.Init();
        SetVisible(false);
        Refresh();
        isNew = true;
    }

    protected override void OnUpdate(float seconds)
    {
        base.OnUpdate(seconds);
        // Before the first layout, nobody knows how much room there is.
        if (isNew && ScrollRect.Width > 0) InitVisualMap();
        if (World.System<InputState>().Touches is not [var one, var other])
        {
            pinched = 0;
            return;
        }
        var screen = new Vector2(World.System<CanvasStage>().Width, World.System<CanvasStage>().Height);
        var spread = Vector2.Distance(one.Position / screen, other.Position / screen)
            - Vector2.Distance((one.Position - one.Delta) / screen, (other.Position - other.Delta) / screen);
        if (MathF.Abs(pinched) > ZoomThreshold) ZoomMap(spread * ZoomSpeedPinch);
        else pinched += spread;
    }

    protected override void Dipose()
    {
        base.Dipose();
        MapImage.Texture = null;
    }

    private void InitVisualMap()
    {
        isNew = false;
        minZoomScale = MathF.Min(ScrollRect.Width / map.MapTexture!.Width, ScrollRect.Height / map.MapTexture.Height);
        SetVisible(true);
        ShowOwnLand();
        Overlay.Initialize();
    }

    /// <summary>As close as it fits with the land around it: a young park would be lost in the whole map.</summary>
    private void ShowOwnLand()
    {
        var land = Services.GetService<IExtensionManager>().GetUserExtensions().Select(static piece => piece.Area).ToList();
        var low = new Vector2(land.Min(static piece => piece.X), land.Min(static piece => piece.Y));
        var high = new Vector2(land.Max(static piece => piece.X2), land.Max(static piece => piece.Y2));
        var room = new Vector2(ScrollRect.Width, ScrollRect.Height) / (high - low + 2 * new Vector2(Surroundings));
        ZoomTo(1 + MathF.Sqrt(MathF.Max(0, MathF.Min(room.X, room.Y) - minZoomScale) / Approach));
        ZoomSlider.Set(currentZoom);
        var middle = (low + high) / 2;
        ScrollRect.Offset = new Vector2(middle.X, map.MapTexture!.Height - middle.Y) * Scale
            - new Vector2(ScrollRect.Width, ScrollRect.Height) / 2;
    }

    private bool Shows(FilterCategories group) =>
        MenuButtons.Object.FindAllBelow<OverviewMapFilter>(hidden: true).FirstOrDefault() is not { } filter || filter.ActiveFilter.Contains(group);

    /// <summary>What is in the middle of the view stays there.</summary>
    private void ZoomTo(float level)
    {
        currentZoom = Math.Clamp(level, ZoomBounds.X, ZoomBounds.Y);
        var (before, half) = (Scale, new Vector2(ScrollRect.Width, ScrollRect.Height) / 2);
        var middle = (ScrollRect.Offset + half) / before;
        Scale = Approach * (currentZoom - 1) * (currentZoom - 1) + minZoomScale;
        MapImage.Size = new(map.MapTexture!.Width * Scale, map.MapTexture.Height * Scale);
        Overlay.Zoom(currentZoom / ZoomBounds.Y, Scale);
        MapImage.LayoutNow();
        ScrollRect.Offset = middle * Scale - half;
    }
}
