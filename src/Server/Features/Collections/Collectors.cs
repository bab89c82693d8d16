/*
 * Keeps each player's Album of open and redeemed collections and compares the collections with
 * what stands in his parks. An action opens a collection, the progress call lists the things park
 * by park, and the redeem command checks them again here before it pays. Both the progress and the
 * check go through ParksOf and ThingsIn, so they look at the same parks and the same sorts of
 * things.
 */
using System.Text.Json;
using System.Text.Json.Serialization;
using Halvorn.Fennic.Rules.Collections;
using Halvorn.Fennic.Server.Features.Actions;
using Halvorn.Fennic.Server.Features.Animals;
using Halvorn.Fennic.Server.Features.Buildings;
using Halvorn.Fennic.Server.Features.Decorations;
using Halvorn.Fennic.Server.Features.Enclosures;
using Halvorn.Fennic.Server.Features.Items;
using Halvorn.Fennic.Server.Features.Parks;

namespace Halvorn.Fennic.Server.Features.Collections;

/// <summary>Opens collections to a player, tells him how far he is, and pays for a full one once.</summary>
internal sealed class Collectors(CollectionTemplates collections, Catalogue catalogue, Rewards rewards) : IFeature
{
    [UserRecord]
    public IEnumerable<string> AvailableCollections(Player player) => player.Get<Album>().Available;

    [UserRecord]
    public IEnumerable<string> RedeemedCollections(Player player) => player.Get<Album>().Redeemed;

    /// <summary>
    /// A redeemed collection isn't opened again. As the album holds sets, opening one twice changes
    /// nothing.
    /// </summary>
    [Action]
    public void UnlockProductCollection(Player player, string collectionId)
    {
        var album = player.Get<Album>();
        if (!album.Redeemed.Contains(collectionId)) album.Available.Add(collectionId);
    }

    /// <summary>For each park, all that stands in it.</summary>
    [Call("products")]
    public Dictionary<string, IEnumerable<object>> GetProductCollectionProgress(Player player) => ParksOf(player).ToDictionary(
        park => park.State.TemplateId,
        park => ThingsIn(park).Select(object (thing) => new Exhibit(thing.TemplateId, thing.VariantId, (thing as Animal)?.Level ?? 0)));

    [Command]
    public void RedeemProductCollection(Player player, string collectionId, JsonElement actionParams)
    {
        var (album, collection) = (player.Get<Album>(), collections[collectionId]);
        // A set of template and variant, so three of the same bench count as one, and another
        // variant of it counts separately.
        var placed = ParksOf(player).SelectMany(ThingsIn).Select(thing => (thing.TemplateId, thing.VariantId)).ToHashSet();
        // The collection names products while the parks hold built things, so Builds translates
        // from one to the other.
        var collected = Collecting.Collected(collection.ProductIds, Builds, placed);
        var available = collection.Available || album.Available.Contains(collectionId);
        // Open through the template or through the album is enough. The number collected is then
        // held against the number of products in the collection.
        if (!Collecting.MayRedeem(available, album.Redeemed.Contains(collectionId), collected.Count, collection.ProductIds.Count))
            throw new Refusal($"{collectionId} can't be redeemed.");
        // This mark is what the check above finds the next time, and so keeps the reward from
        // being paid again. The id also stays among the available ones.
        album.Redeemed.Add(collectionId);
        rewards.Grant(player, [collection.Reward], actionParams);
    }

    /// <summary>
    /// Only parks the player has entered are asked for, and a key for which there is no park is
    /// dropped.
    /// </summary>
    private static IEnumerable<Park> ParksOf(Player player) => player.Get<OwnParks>().Entered.Keys.Select(player.ParkOf).OfType<Park>();

    /// <summary>Without paths, of which there are thousands and no collection.</summary>
    private static IEnumerable<ParkObject> ThingsIn(Park park) =>
    [
        .. park.Seen<Animal>(), .. park.Seen<Building>(), .. park.Seen<Decoration>(), .. park.Seen<Enclosure>(),
        .. park.Seen<EnclosureDeco>(), .. park.Seen<EnclosureObject>(),
    ];

    /// <summary>
    /// A product without a construction plan gives a pair of nulls.
    /// </summary>
    private (string?, string?) Builds(string product) =>
        catalogue[product].ConstructionInfo is { } plan ? (plan.ObjectId, plan.VariantId) : default;

    /// <summary>
    /// One thing as the progress call tells it. Only animals bring a level; other things have 0.
    /// </summary>
    private sealed record Exhibit(
        [property: JsonPropertyName("objectId")] string ObjectId, [property: JsonPropertyName("variantId")] string? VariantId, int Level);
}
