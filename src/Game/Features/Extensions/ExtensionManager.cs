/*
 * Keeps account of the land of the park on the screen: which pieces exist, which the player owns,
 * and which cells that opens. SetPark must come first, as it takes over the park's record and its
 * land and rebuilds both maps. A purchase goes from ShowParkExtensionPopup through a
 * BuyExtensionRequest, which calls ExtendPark when it is executed; that updates the record, the
 * maps and the terrain, and then tells the others by message. ValidateOverrideTerrain repeats the
 * terrain step for land that is owned already.
 */
using System.Numerics;
using Halvorn.Core.Application;
using Halvorn.Core.Cells;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Rendering.Effects;
using Halvorn.Fennic.Rendering.Terrain;
using Halvorn.Fennic.Rules.Extensions;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Rules.Terrain;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Extensions;

/// <inheritdoc cref="IExtensionManager"/>
public class ExtensionManager(IMessageBus messageBus, IProductManager products, IPaymentManager payments)
    : InitializableService(messageBus), IExtensionManager
{
    /// <summary>The first rows lie before the entrance: visitors come from there.</summary>
    private const int FirstRow = 10;

    /// <summary>What the sea hides at the edge of its park.</summary>
    private const int Surf = 5;

    private IReadOnlyList<IParkExtension> extensions = [];
    private Rectangle2D bounds = new(0, 0, 0, 0);
    private IPark? park;

    public override int PriorityNum => 3;

    public bool Enabled { get => field && ServiceLocator.GetService<IInstanceManager>().IsOwn; set; }

    /// <summary>Asked for late, as that manager is built on this one.</summary>
    public ITerrainManager TerrainManager { get => field ??= ServiceLocator.GetService<ITerrainManager>(); set; }

    /// <summary>
    /// Both arrays stay the same objects when the park changes: SetPark clears and refills them in
    /// place, so whoever holds a reference sees the new park.
    /// </summary>
    public byte[,] Map { get; } = new byte[ParkGrid.Size, ParkGrid.Size];
    public byte[,] ExcludeMap { get; } = new byte[ParkGrid.Size, ParkGrid.Size];

    /// <summary>
    /// The cast demands that the product manager is IInitializable as well; one that isn't would
    /// throw here.
    /// </summary>
    protected override IEnumerable<IInitializable> Dependencies => [(IInitializable)products];

    public IParkExtension? GetExtension(MongoId id) => Find(id.ToString());
    public IReadOnlyList<IParkExtension> GetExtensions() => extensions;
    public IParkExtension? GetExtensionAt(int x, int y) => extensions.FirstOrDefault(land => land.Area.Contains(Cell.GetCell(x, y)));
    public IEnumerable<IParkExtension> GetUserExtensions() => extensions.Where(land => HasUserExtension(land.extension_id.ToString()));
    public bool HasUserExtension(string id) => park?.UnlockedExtensions?.Contains(id) == true;
    public IReadOnlyList<string> GetAvailableExtensions() => park?.AvailableExtensions ?? [];
    public bool ExtensionAvailable(string id) => GetAvailableExtensions().Contains(id);

    /// <summary>
    /// Negative cells count as locked, but those past the far edge take the answer of the last
    /// column or row: x = ParkGrid.Size + 3 is looked up in column ParkGrid.Size - 1.
    /// </summary>
    public bool IsPositionUnlocked(int x, int y) =>
        x >= 0 && y >= 0 && Map[Math.Min(x, ParkGrid.Size - 1), Math.Min(y, ParkGrid.Size - 1)] == 1;

    public Rectangle2D GetAccessibleBounds() => bounds;
    public void GetMaxParkSize(out int maxX, out int maxY) => (maxX, maxY) = (bounds.X2, bounds.Y2);

    public int GetDecoSpaceForUnlockedExtensions() => GetUserExtensions().Sum(static land => land.DecoSpaceIncrease);
    public int GetEnclosureObjectSpaceForUnlockedExtensions() => GetUserExtensions().Sum(static land => land.EnclosureObjectSpaceIncrease);
    public int GetSpaceForUnlockedExtensions() => GetUserExtensions().Sum(static land => land.SpaceIncrease);

    public void ShowParkExtensionPopup(IParkExtension extension)
    {
        if (!Enabled || park is null) return;

        var offered = ExtensionAvailable(extension.extension_id.ToString());
        if (LandSale.NeedsConnection(park.ParkType))
        {
            // The connection is tested against the cells that are unlocked now, so land that is
            // declined today can pass after a neighbouring purchase. Both failures share one text,
            // which names the two conditions together.
            if (offered && LandSale.IsConnected(extension.CellX, extension.CellY, extension.Width, extension.Height, IsPositionUnlocked))
                Offer(extension, "popup_buy_extension_content", Icons.ACHIEVEMENT_EXPANSION_EXPERT);
            else Decline("popup_buy_extension_prerequisite_and_connection_not_fulfilled", Icons.CATEGORY_ENCLOSURE);
        }
        else if (!offered) Decline("popup_buy_extension_prerequisite_not_fulfilled", Icons.CHAR_GUIDE);
        else if (park.ParkType == ParkType.Main) Offer(extension, "popup_buy_extension_content", Icons.CHAR_GUIDE);
        else Offer(extension, "popup_buy_extension_zaz_content", Icons.ACHIEVEMENT_EXPANSION_EXPERT);
    }

    public void MakeExtensionAvailable(string id)
    {
        // Land that is on offer or owned already is passed over, so its id isn't listed twice and
        // no message goes out without a change.
        if (park is null || ExtensionAvailable(id) || HasUserExtension(id)) return;

        (park.AvailableExtensions ??= []).Add(id);
        Bus.Publish(new AvailableExtensionsChangedMessage(this));
    }

    public void ExtendPark(string id)
    {
        // A second call for the same land ends here, so its id isn't added again and no listener
        // hears of the purchase twice.
        if (park is null || HasUserExtension(id)) return;

        // The holder of the player's parks has this very record.
        (park.UnlockedExtensions ??= []).Add(id);
        park.AvailableExtensions?.Remove(id);
        if (Find(id) is { } land)
        {
            Mark(land);
            ForceTerrain(land);
            Bus.Publish(new TerrainChangedMessage(this, CellsOf(land)));
        }
        // Sent when the record, the maps and the terrain are up to date, so that a listener who
        // asks this manager gets the state after the purchase.
        Bus.Publish(new ParkExtendedMessage(this, park, new MongoId(id)));
        Bus.Publish(new AvailableExtensionsChangedMessage(this));
    }

    public IParkExtension? ShowFireWork(string id)
    {
        var land = Find(id);
        if (land is not null) Bus.Publish(new EffectMessage(this, new ParticleVisualEffect(land.Middle, Vector3.One, "3DFirework")));
        return land;
    }

    public void SetPark(IPark park, IParkTemplate template)
    {
        (this.park, extensions) = (park, template.ExtensionTemplates);
        // In the ocean park the left edge moves in by Surf: if the leftmost land begins at 10,
        // left is 15. The width below is measured from there, so with the furthest X2 at 60 it is
        // 45 and the right edge stays at 60. The template must have at least one piece of land, as
        // Min and Max throw on an empty list.
        var left = extensions.Min(static land => land.CellX) + (template.Type == ParkType.Ocean ? Surf : 0);
        bounds = new(left, FirstRow, extensions.Max(static land => land.Area.X2) - left,
            extensions.Max(static land => land.Area.Y2) - FirstRow);

        // Mark only writes ones, so the cells of the last park have to be wiped first. The park
        // and its land are already set above, because GetUserExtensions reads both.
        Array.Clear(Map);
        Array.Clear(ExcludeMap);
        foreach (var land in GetUserExtensions()) Mark(land);
    }

    /// <summary>
    /// The ids come from the park that is passed in, but the land is looked up in the list from
    /// SetPark, which must therefore have run for the same park. Ids without such land are skipped.
    /// </summary>
    public void ValidateOverrideTerrain(IPark park)
    {
        foreach (var id in park.UnlockedExtensions ?? [])
            if (Find(id) is { } land) ForceTerrain(land);
    }

    protected override void InitializeSelf() => Enabled = IsInitializedSelf = true;

    protected override void DeInitializeSelf() { }

    private IParkExtension? Find(string id) => extensions.FirstOrDefault(land => land.extension_id.ToString() == id);

    private void Offer(IParkExtension land, string text, string icon)
    {
        // Nothing is paid until the popup calls back with the player's consent. The park can't be
        // null here, as ShowParkExtensionPopup has checked it.
        var request = new BuyExtensionRequest(land, park!.ParkType);
        request.ShowConfirmationPopup(
            Loca.Get("popup_buy_extension_title"), Loca.Get(text), _ => payments.ExecuteRequest(request), icon);
    }

    /// <summary>
    /// The stem gives both keys: "popup_buy_extension_prerequisite_not_fulfilled" is looked up with
    /// "_title" and with "_content", so a new reason needs two texts.
    /// </summary>
    private void Decline(string text, string icon) =>
        Bus.Show(new ShowTextMessage(this, Loca.Get($"{text}_content"), Loca.Get($"{text}_title"), icon));

    private void Mark(IParkExtension land)
    {
        foreach (var cell in CellsOf(land))
        {
            Map[cell.X, cell.Y] = 1;
            if (!land.ExcludeEnclosure) ExcludeMap[cell.X, cell.Y] = 1;
        }
    }

    private void ForceTerrain(IParkExtension land)
    {
        // Land that names no terrain, or one that the manager doesn't know as a VOTerrainTemplate,
        // keeps the terrain it has.
        if (land.OverrideTerrain is not { Length: > 0 } id || TerrainManager.GetTemplate(id) is not VOTerrainTemplate terrain) return;

        // The flag is set on a copy with a definition of its own. Set on the template's
        // definition, it would hide that terrain wherever else it is used.
        var unseen = terrain.Clone();
        unseen.TerrainDefinition = terrain.TerrainDefinition?.Clone();
        unseen.TerrainDefinition?.Invisible = true;
        // The map of the terrain begins before the grid, and so ends before it does.
        TerrainManager.SetTerrain(CellsOf(land, ParkGrid.Size - TerrainBlob.Margin), unseen);
    }

    /// <summary>Without what reaches beyond the grid.</summary>
    private static CellSet CellsOf(IParkExtension land, int end = ParkGrid.Size)
    {
        // The start is clamped first and the size is taken from the clamped edges: land from -2 to
        // 6 gives x = 0 and a width of 6. As the far edge can't fall below the start, land wholly
        // outside gets a width or height of 0 and not a negative one.
        var (x, y) = (Math.Clamp(land.CellX, 0, end), Math.Clamp(land.CellY, 0, end));
        return new(x, y, Math.Clamp(land.Area.X2, x, end) - x, Math.Clamp(land.Area.Y2, y, end) - y);
    }
}
