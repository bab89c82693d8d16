/*
 * Joins what is stored of one park: the state handed in, and one layer per kind of object, which
 * the owner's documents hold under the park's template id. It keeps no objects itself, so two
 * instances for the same owner and template look up the same documents. The state must have its
 * TemplateId before anything else here is used, for the lookups and the guest filter depend on it.
 */
using System.Collections;
using Halvorn.Fennic.Server.Features.Animals;
using Halvorn.Fennic.Server.Features.Buildings;
using Halvorn.Fennic.Server.Features.Debris;
using Halvorn.Fennic.Server.Features.Decorations;
using Halvorn.Fennic.Server.Features.Enclosures;
using Halvorn.Fennic.Server.Features.Grounds;
using Halvorn.Fennic.Server.Features.Npcs;

namespace Halvorn.Fennic.Server.Features.Parks;

/// <summary>A park of a player with everything in it.</summary>
internal sealed class Park(Player owner, ParkState state)
{
    public ParkState State => state;

    /// <summary>
    /// These lists go through All, so even reading them costs the copy; Seen is there for code that
    /// only looks.
    /// </summary>
    public List<Building> Buildings => All<Building>();
    public List<Decoration> Decorations => All<Decoration>();
    public List<Animal> Animals => All<Animal>();
    public List<Enclosure> Enclosures => All<Enclosure>();
    public List<EnclosureObject> EnclosureObjects => All<EnclosureObject>();
    public List<EnclosureDeco> EnclosureDecos => All<EnclosureDeco>();
    public List<Ground> Grounds => All<Ground>();
    public List<DebrisPile> Debris => All<DebrisPile>();

    /// <summary>Those who walk about in it.</summary>
    public IEnumerable<Npc> Guests =>
        owner.Read<GuestBook>().Guests.Where(npc => !npc.InLounge && npc.ParkTemplateId == state.TemplateId);

    /// <summary>Leaves bare land.</summary>
    public void Clear()
    {
        // A new kind of object has to be added here, or it would survive the clearing. The state,
        // with its terrain and extensions, stays as it was.
        foreach (var layer in new IList[] { Buildings, Decorations, Animals, Enclosures, EnclosureObjects, EnclosureDecos, Grounds, Debris })
            layer.Clear();
        // Guests passes over those in the lounge or in another park, so they stay in the book.
        owner.Get<GuestBook>().Guests.RemoveAll(Guests.Contains);
    }

    public Roadworks Roadworks => owner.Get<Roadworks>(state.TemplateId);

    /// <summary>To change any of them, or which there are. A command pays for that with a copy of them all.</summary>
    public List<T> All<T>() where T : ParkObject => owner.Get<Layer<T>>(state.TemplateId).Objects;

    /// <summary>To change none of them.</summary>
    public IReadOnlyList<T> Seen<T>() where T : ParkObject => owner.Read<Layer<T>>(state.TemplateId).Objects;

    /// <summary>To change just this one.</summary>
    public T? One<T>(string id) where T : ParkObject =>
        owner.GetPiece<Layer<T>, T>(static layer => layer.Objects, thing => thing.Id == id, state.TemplateId);

    public Enclosure EnclosureWith(string id) =>
        Enclosures.Find(enclosure => enclosure.Id == id) ?? throw new Refusal($"There is no enclosure \"{id}\" in the park.");

    /// <summary>
    /// Takes only this animal for change, while the lookups for enclosures, buildings and debris
    /// take their whole layer.
    /// </summary>
    public Animal AnimalWith(string id) => One<Animal>(id) ?? throw new Refusal($"There is no animal \"{id}\" in the park.");

    public Building BuildingWith(string id) =>
        Buildings.Find(building => building.Id == id) ?? throw new Refusal($"There is no building \"{id}\" in the park.");

    public DebrisPile DebrisWith(string id) =>
        Debris.Find(pile => pile.Id == id) ?? throw new Refusal($"There is no debris \"{id}\" in the park.");
}
