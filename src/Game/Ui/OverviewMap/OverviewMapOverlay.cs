/*
 * Keeps markers on the map for enclosures, buildings that have a look here, locked and buyable
 * land and the video screen, each below the container of its filter group. Initialize draws them
 * over several frames, while DrawObjects does a whole pass at once: it creates what is missing,
 * reuses the markers it has, removes those whose thing is gone and highlights what is selected.
 * The map service, the containers and the map's texture must be there before anything is drawn.
 * Zoom sets the size for old and new markers, and ApplyFilter switches whole containers.
 */
using System.Collections;
using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Extensions;
using Halvorn.Fennic.Features.Stores;
using Halvorn.Fennic.Features.TicketOffice;
using Halvorn.Fennic.Features.TreasureChests;
using Halvorn.Fennic.Integrations.Videos;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rules.Stores;
using Halvorn.Fennic.Ui.Kit;
using SkiaSharp;

namespace Halvorn.Fennic.Ui.OverviewMap;

/// <summary>Lays the markers over the map, in groups that can be hidden.</summary>
public sealed class OverviewMapOverlay : ViewModelBehavior
{
    /// <summary>Of a marker, in shares of a cell's side and as large as it is drawn in its file.</summary>
    private const float MAX_ICON_SCALE = 0.09f, MIN_ICON_SCALE = 0.03f, MarkerSize = 100;

    /// <summary>What the markers of buildings look like that are always the same.</summary>
    private static readonly Dictionary<BuildingType, (string Icon, SKColor Rim)> Looks = new()
    {
        [BuildingType.BREEDING] = ("breeding", Inner(BuildingType.BREEDING)),
        [BuildingType.EMPLOYEE] = ("icon_employee", Inner(BuildingType.EMPLOYEE)),
        [BuildingType.GUILD] = ("guild", Inner(BuildingType.GUILD)),
        [BuildingType.INFORMATION] = ("icon_info", OverviewMapBorderColors.InformationBorder),
        [BuildingType.TRANSPORT] = ("icon_transport_park_main", Inner(BuildingType.TRANSPORT)),
        [BuildingType.TERRA] = ("icon_transport_park_terra", Inner(BuildingType.TRANSPORT)),
        [BuildingType.NPC] = ("visitor", Inner(BuildingType.NPC)),
        [BuildingType.AQUA] = ("icon_transport_park_aqua", Inner(BuildingType.TRANSPORT)),
        [BuildingType.OCEAN] = ("icon_transport_park_aqua", Inner(BuildingType.TRANSPORT)),
        [BuildingType.NOCTA] = ("icon_transport_park_nocta", Inner(BuildingType.TRANSPORT)),
    };

    /// <summary>
    /// Icon and container are chosen when a marker is created and stay with it; later passes change
    /// only its rims and its place.
    /// </summary>
    private readonly Dictionary<GameEntity, OverviewMapMarker> markersByEntity = [];
    private readonly Dictionary<IParkExtension, OverviewMapMarker> extensionMarkers = [];
    /// <summary>
    /// The entities drawn in the current pass. Whatever is missing here at the end of it loses its
    /// marker.
    /// </summary>
    private readonly HashSet<GameEntity> present = [];
    private OverviewMapMarker? videoAdMarker;
    private OverviewMapFilterCategory[] containers = [];
    private Routine? drawRoutine;
    /// <summary>
    /// Stays 0 until Zoom has run once, so markers created earlier get their proper size only then.
    /// </summary>
    private float markerSize;
    private IOverviewMapManager map = null!;

    /// <summary>What each marker is made of.</summary>
    public Template Marker = null!;

    private IAdsManager Ads => Services.GetService<IAdsManager>();
    private IEntityManager Park => Services.GetService<IInstanceManager>().Current.EntityManager;

    public void Initialize()
    {
        drawRoutine = StartRoutine(DrawSoon());

        IEnumerator DrawSoon()
        {
            // The map itself is painted first, then one sort of markers after the other: together they would take long enough to be noticed.
            yield return null;
            yield return null;
            DrawEnclosures();
            yield return null;
            // Draws the enclosures again, since it empties the set of present entities first; that
            // reuses their markers and creates none twice.
            DrawObjects();
        }
    }

    [Operation]
    public void OnMapMarkerClicked()
    {
        // The full pass below does whatever the routine had left, so letting it run on would only
        // repeat the work.
        StopRoutine(drawRoutine);
        DrawObjects();
    }

    /// <summary>The closer the player looks, the less of the map a marker covers.</summary>
    /// <param name="share">Of the greatest zoom.</param>
    /// <param name="scale">The side of a cell in canvas units.</param>
    public void Zoom(float share, float scale)
    {
        // The share runs from 0 to 1. With a scale of 10 a marker measures 100 * 10 * 0.09 = 90 at
        // share 0, 60 at 0.5 and 30 at 1.
        markerSize = MarkerSize * scale * (MAX_ICON_SCALE - (MAX_ICON_SCALE - MIN_ICON_SCALE) * share);
        // Markers in switched-off groups are resized too, or they would come back in an old size
        // when their filter is turned on.
        foreach (var marker in Object.FindAllBelow<OverviewMapMarker>(hidden: true)) marker.Resize(markerSize);
    }

    /// <summary>
    /// Works on containers and not on markers, so a marker created later in a hidden group stays
    /// hidden with it.
    /// </summary>
    public void ApplyFilter(IReadOnlySet<FilterCategories> active)
    {
        foreach (var container in containers) container.Object.ActiveSelf = active.Contains(container.Filter);
    }

    /// <summary>Brings all markers up to date.</summary>
    public void DrawObjects()
    {
        present.Clear();
        DrawEnclosures();
        foreach (var entity in Park.GetEntitiesOfType(GameEntityTypeZaz.BUILDINGS)) DrawBuilding(entity);
        // Must come after both enclosures and buildings are drawn: they share one dictionary, and
        // a marker whose entity is not yet in the set would be destroyed.
        RemoveGone(markersByEntity, present.Contains);
        foreach (var land in map.LockedExtensions) DrawExtension(land, OverviewMapBorderColors.LockedExtensionIconBorder);
        foreach (var land in map.BuyableExtensions) DrawExtension(land, OverviewMapBorderColors.ParkExtensionIconColor);
        // Land that is in neither list any more loses its marker; moving from one list to the
        // other only changes the rim.
        RemoveGone(extensionMarkers, land => map.BuyableExtensions.Contains(land) || map.LockedExtensions.Contains(land));
        DrawVideoAd();
        // Comes last because each pass sets the usual rims again. That also takes the highlight
        // off what was selected before.
        if (map.SelectedEntity is { } entityChosen && markersByEntity.TryGetValue(entityChosen, out var marker)) Highlight(marker);
        if (map.SelectedExtension is { } landChosen && extensionMarkers.TryGetValue(landChosen, out marker)) Highlight(marker);
    }

    protected override void registerServices()
    {
        base.registerServices();
        map = Services.GetService<IOverviewMapManager>();
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        containers = [.. Object.FindAllBelow<OverviewMapFilterCategory>(hidden: true)];
    }

    private static SKColor Inner(BuildingType type) => OverviewMapBorderColors.SpecialBuildingInnerBorderColors[type];

    private static void Highlight(OverviewMapMarker marker) =>
        Outline(marker, OverviewMapBorderColors.SelectedEntityColor, OverviewMapBorderColors.SelectedEntityColor);

    private static void Outline(OverviewMapMarker marker, SKColor inner, SKColor? outer)
    {
        marker.SetInnerBorder(inner);
        marker.SetOuterBorder(outer);
    }

    private static void RemoveGone<T>(Dictionary<T, OverviewMapMarker> markers, Func<T, bool> stays) where T : notnull
    {
        foreach (var (thing, marker) in markers)
        {
            if (stays(thing)) continue;
            marker.Object.Destroy();
            // A Dictionary in modern .NET allows Remove during its own enumeration, so no copy of
            // the entries is needed.
            markers.Remove(thing);
        }
    }

    private void DrawEnclosures()
    {
        foreach (var entity in Park.GetEntitiesOfType(GameEntityTypeZaz.ENCLOSURES)) DrawEnclosure(entity);
    }

    private void DrawEnclosure(GameEntity entity)
    {
        // An entity without the module or its template is skipped and not counted as present, so a
        // marker it had before goes away in a full pass.
        if (entity.GetModule<EnclosureDataProvider>() is not { Template.Type: var type }) return;
        var container = Array.Find(containers, one => one is EnclosureOverviewMapMarkerContainer own && own.EnclosureType == type);
        Draw(entity, type.GetIcon(), OverviewMapBorderColors.EnclosureIconColors.GetValueOrDefault(type, SKColors.White), null, container);
    }

    private void DrawBuilding(GameEntity entity)
    {
        // Types that are neither in the table nor handled below get no marker at all.
        if (entity.GetModule<BuildingDataProvider>()?.BuildingType is not { } type) return;
        if (Looks.TryGetValue(type, out var look)) Draw(entity, look.Icon, look.Rim, null, Group(FilterCategories.SpecialBuilding));
        else if (type == BuildingType.TICKET_OFFICE)
        {
            var full = entity.GetModule<TicketOfficeModule>()?.TicketOfficeData is { } till && till.Money == till.MaxMoney;
            Draw(entity, "ticket",
                full ? OverviewMapBorderColors.TicketOfficeInnerBorderFilled : OverviewMapBorderColors.TicketOfficeInnerBorder,
                full ? OverviewMapBorderColors.TicketOfficeOuterBorderFilled : OverviewMapBorderColors.TicketOfficeOuterBorder,
                Group(FilterCategories.Shops));
        }
        else if (type == BuildingType.STORE)
        {
            // A missing path outranks a full till: a store with both troubles gets the colours for
            // not connected. A store without the path module counts as connected.
            var (inner, outer) = entity.GetModule<IPathConnectionModule>() is { IsConnected: false }
                ? (OverviewMapBorderColors.ShopInnerBorderNotConnected, OverviewMapBorderColors.ShopOuterBorderNotConnected)
                : entity.GetModule<StoreModule>() is { } store && !store.TakesOneMore()
                    ? (OverviewMapBorderColors.ShopInnerBorderFilled, OverviewMapBorderColors.ShopOuterBorderFilled)
                    : (OverviewMapBorderColors.ShopInnerBorder, OverviewMapBorderColors.ShopOuterBorder);
            Draw(entity, "shop", inner, outer, Group(FilterCategories.Shops));
        }
        else if (type == BuildingType.TREASURE_CHEST)
        {
            var full = entity.GetModule<TreasureChestModule>() is { IsFull: true };
            Draw(entity, "chest",
                full ? OverviewMapBorderColors.TreasureChestCollectableInnerBorder
                    : OverviewMapBorderColors.TreasureChestNotCollectableInnerBorder,
                full ? OverviewMapBorderColors.TreasureChestCollectableOuterBorder
                    : OverviewMapBorderColors.TreasureChestNotCollactableOuterBorder,
                Group(FilterCategories.SpecialBuilding));
        }
    }

    private void Draw(GameEntity entity, string icon, SKColor inner, SKColor? outer, OverviewMapFilterCategory? container)
    {
        present.Add(entity);
        if (!markersByEntity.TryGetValue(entity, out var marker))
        {
            markersByEntity[entity] = marker = Create(icon, container);
            marker.Entity = entity;
        }
        Outline(marker, inner, outer);
        // Worked out in each pass, so the marker follows an entity whose cells have changed.
        entity.Spatial.OccupiedCells.CalcBarycenter(out var x, out var y);
        Place(marker, x, y);
    }

    /// <summary>Land that the player may buy since his last level keeps its marker.</summary>
    private void DrawExtension(IParkExtension land, SKColor rim)
    {
        if (!extensionMarkers.TryGetValue(land, out var marker))
        {
            extensionMarkers[land] = marker = Create("signpost", Group(FilterCategories.Extensions));
            marker.Extension = land;
        }
        Outline(marker, rim, null);
        Place(marker, land.Middle.X, land.Middle.Z);
    }

    private void DrawVideoAd()
    {
        // The marker is only hidden here, not destroyed, and is used again once there is a screen.
        if (Ads.PinProvider is not { Destroyed: false } screen)
        {
            videoAdMarker?.Hide = true;
            return;
        }
        videoAdMarker ??= Create("video", Group(FilterCategories.SpecialBuilding));
        var watchable = Ads.CanShowVideoAd() && Ads.AdInfos is { AdAvailable: true };
        Outline(videoAdMarker,
            watchable ? OverviewMapBorderColors.VideoPinWatchableInnerBorder : OverviewMapBorderColors.VideoPinInnerBorder,
            watchable ? OverviewMapBorderColors.VideoPinWatchableOuterBorder : OverviewMapBorderColors.VideoPinOuterBorder);
        // Must follow Outline, which has just set the usual rims; DrawObjects itself highlights
        // only entities and land.
        if (map.SelectedVideo == screen) Highlight(videoAdMarker);
        (videoAdMarker.PinProvider, videoAdMarker.Hide) = (screen, false);
        Place(videoAdMarker, screen.GetPinPosition().X, screen.GetPinPosition().Z);
    }

    private OverviewMapFilterCategory? Group(FilterCategories category) => Array.Find(containers, one => one.Filter == category);

    private OverviewMapMarker Create(string icon, OverviewMapFilterCategory? container)
    {
        // Without a container of its own a marker goes below the first one and is then filtered
        // with that group. At least one container must exist, or the index fails.
        var marker = Marker.Create((container ?? containers[0]).Object).Find<OverviewMapMarker>()!;
        marker.SetIcon(icon);
        marker.Resize(markerSize);
        return marker;
    }

    /// <summary>
    /// Turns a position in cells into a share of the map: (50, 25) on a texture of 100 by 100
    /// becomes (0.5, 0.25). The texture must exist by then.
    /// </summary>
    private void Place(OverviewMapMarker marker, float x, float y) =>
        marker.Place(new Vector2(x, y) / new Vector2(map.MapTexture!.Width, map.MapTexture.Height));
}
