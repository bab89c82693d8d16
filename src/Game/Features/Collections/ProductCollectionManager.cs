/*
 * Keeps the collections, which of them are open or redeemed, and which of their products the
 * player has placed in his parks. The template request fills the collections; user data sets the
 * open and redeemed ids and asks for what stands in each park, and counting starts with that
 * answer. From then on, things built or removed in the player's own park change the record, and
 * the collections that name their template are counted anew.
 */
using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Templates;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Items.Locks;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Rules.Collections;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Ui.Kit.FadingTexts;

namespace Halvorn.Fennic.Features.Collections;

/// <inheritdoc cref="IProductCollectionManager"/>
public class ProductCollectionManager(IMessageBus messageBus)
    : InitializableService(messageBus), IProductCollectionManager, ITemplateRequester, IProductSource
{
    private List<VOProductCollection> collections = [];
    private List<string> available = [], redeemed = [];

    /// <summary>What stands in each park, by its template. None until the server has said so.</summary>
    private Dictionary<string, List<ProductCollectionProgress>>? placed;

    private static IProductManager Products => ServiceLocator.GetService<IProductManager>();

    /// <summary>
    /// A collection with no park types, null or empty, belongs to every park. Redeemed ones are not
    /// left out here; the window hides them if the player wants that.
    /// </summary>
    public IEnumerable<IProductCollection> GetCollections(IReadOnlyList<ParkType> parkTypes) => collections.Where(collection =>
        IsCollectionAvailable(collection.Id) && (collection.ParkTypes is null or [] || collection.ParkTypes.Exists(parkTypes.Contains)));

    public IEnumerable<IProductCollection> GetCollectionsUnfiltered() => collections;

    public bool IsCollectionRedeemed(string id) => redeemed.Contains(id);

    /// <summary>
    /// Open either by the user's own list or by the flag in the collection's template, which needs
    /// no entry in that list.
    /// </summary>
    public bool IsCollectionAvailable(string id) => available.Contains(id) || collections.Exists(open => open.Available && open.Id == id);

    public void MakeCollectionAvailable(string id)
    {
        if (!IsCollectionAvailable(id) && !IsCollectionRedeemed(id)) available.Add(id);
    }

    /// <summary>
    /// Unknown progress is passed as -1, below any product count; a 0 would equal the count of a
    /// collection without products.
    /// </summary>
    public bool MayRedeem(IProductCollection collection) => Collecting.MayRedeem(
        IsCollectionAvailable(collection.Id), IsCollectionRedeemed(collection.Id), collection.CollectedProductIds?.Count ?? -1,
        collection.ProductIds.Count);

    public void MarkRedeemed(string id) => redeemed.Add(id);

    public bool Offers(IProductTemplate product) =>
        collections.Exists(collection => collection.Reward is AddProductAction gift && product.Id.Equals(gift.ProductId));

    public virtual ITemplateRequest GetRequest() =>
        new TemplateRequest<List<VOProductCollection>>((set, _) => collections = set, "products", "getProductCollections");

    protected override void InitializeSelf()
    {
        AddSubscribtionForCleanup(Bus.Subscribe<UserDataReceivedMessage>(OnUser));
        AddSubscribtionForCleanup(Bus.Subscribe<GameEntityBuiltMessage>(OnBuilt));
        AddSubscribtionForCleanup(Bus.Subscribe<GameEntityRemovedMessage>(OnRemoved));
        // This event does not belong to the bus, so the cleanup of subscriptions does not cover it
        // and DeInitializeSelf takes the handler off itself.
        ServiceLocator.GetService<ProductService>().getProductCollectionProgress.OnComplete += OnProgress;
        Products.RegisterProductSource(ProductLockReason.ProductCollection, this);
        IsInitializedSelf = true;
    }

    protected override void DeInitializeSelf() =>
        ServiceLocator.GetService<ProductService>().getProductCollectionProgress.OnComplete -= OnProgress;

    /// <summary>
    /// A product that is unknown or has no construction plan gives (null, null), and so matches no
    /// template in Naming.
    /// </summary>
    private static (string? Object, string? Variant) Builds(string product) =>
        Products.FindTemplate(product)?.GetExtensionData<IConstructionPlan>() is { } plan ? (plan.ObjectId, plan.VariantId) : default;

    /// <summary>
    /// Setting placed to null before asking keeps OnBuilt and OnRemoved idle until the answer
    /// brings a new record.
    /// </summary>
    private void OnUser(UserDataReceivedMessage message)
    {
        (available, redeemed, placed) = (message.UserData.AvailableCollections, message.UserData.RedeemedCollections, null);
        ServiceLocator.GetService<ProductService>().GetProductCollectionProgress();
    }

    private void OnProgress(Dictionary<string, List<ProductCollectionProgress>> parks)
    {
        placed = parks;
        collections.ForEach(Count);
    }

    private void OnBuilt(GameEntityBuiltMessage message)
    {
        if (message.GameEntity.GetModule<ParkObjectDataProvider>() is not { } thing || PlacedHere() is not { } here) return;
        here.Add(new(thing.TemplateName, thing.Data.VariantId, (thing.Data as VOAnimal)?.Level ?? 0));
        foreach (var collection in Naming(thing.TemplateName))
        {
            // Read before Count replaces the list, so that only a rise is announced: 2 to 3 is, 3
            // to 3 is not. If it was null, the comparison is false and nothing is said.
            var before = collection.CollectedProductIds?.Count;
            Count(collection);
            var open = IsCollectionAvailable(collection.Id) && !IsCollectionRedeemed(collection.Id);
            if (open && collection.CollectedProductIds!.Count > before) Announce(collection);
        }
    }

    private void OnRemoved(GameEntityRemovedMessage message)
    {
        if (message.UserProduct is not { } stack || PlacedHere() is not { } here) return;
        if (Builds(stack.ProductId) is not ({ } template, var variant)) return;
        // Null and an empty variant count as the same. Only one entry leaves, so a second equal
        // thing still keeps the product collected.
        var place = here.FindIndex(thing => thing.ObjectId == template && (thing.VariantId ?? "") == (variant ?? ""));
        if (place < 0) return;
        here.RemoveAt(place);
        Naming(template).ForEach(Count);
    }

    /// <returns>None in somebody else's park.</returns>
    private List<ProductCollectionProgress>? PlacedHere()
    {
        if (placed is null || ServiceLocator.GetService<IInstanceManager>() is not { IsOwn: true, Own: var own }) return null;
        var park = $"{own.ParkManager.ParkTemplate.Id}";
        // A park missing from the record gets an empty list that is stored as well, so what
        // OnBuilt adds to it is kept.
        return placed.TryGetValue(park, out var here) ? here : placed[park] = [];
    }

    private List<VOProductCollection> Naming(string template) =>
        collections.FindAll(collection => collection.ProductIds.Any(product => Builds(product).Object == template));

    /// <summary>
    /// Counts over all recorded parks, not just the current one. It needs placed to be set:
    /// OnProgress does so first, and the other callers have passed PlacedHere.
    /// </summary>
    private void Count(VOProductCollection collection) => collection.CollectedProductIds = Collecting.Collected(
        collection.ProductIds, Builds,
        placed!.Values.SelectMany(static park => park).Select(static thing => (thing.ObjectId, thing.VariantId)));

    private void Announce(VOProductCollection collection)
    {
        // With 5 needed, the fourth product brings the plain text and the fifth the checkmark.
        var (count, needed) = (collection.CollectedProductIds!.Count, collection.ProductIds.Count);
        Bus.Publish(new ShowFadingTextMessage(
            this, count == needed ? typeof(FadingTextCheckmark) : typeof(FadingText),
            Loca.Get("collection_progress", "name", collection.Name, "count", $"{count}", "max", $"{needed}"),
            delay: 5, duration: 0.5f, FadingTextSortLayer.Ingame, "icon_bestaetigen"));
    }
}
