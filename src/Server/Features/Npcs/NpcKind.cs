/*
 * Keeps the guests of a player and carries out the commands that place, move, rename and remove
 * them. They stand in one GuestBook for all parks, and each guest notes the park he belongs to and
 * whether he is in the lounge. Remember packs his name, level and gift count into an
 * NPCUserProductInfo, and Begin reads the same three back from one.
 */
using Halvorn.Fennic.Rules.Npcs;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Server.Features.Constants;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Statistics;
using Halvorn.Fennic.Server.Features.Warehouse;

namespace Halvorn.Fennic.Server.Features.Npcs;

/// <summary>Guests with a name of their own. They belong to the player, who sends them from park to park and into the lounge.</summary>
internal sealed class NpcKind(Tables tables, GameConstants constants, ParkTemplates parks)
    : ObjectKind<Npc, NpcRow>([.. tables.Read<NpcRow>("characters").Where(row => row.Kind is "guest" or "seller")]), IFeature
{
    private const int LongestName = 40;

    [Templates("npcs", "getNpcTemplates")]
    public object GetTemplates() => new
    {
        Npcs = Templates.Select(npc => new
        {
            _id = npc.Id,
            npc.Popularity,
            npc.Times.Cooldown,
            CooldownStep = npc.Times.Step,
            CooldownCap = npc.Times.Cap,
            SpecialNpc = npc.IsSpecial,
            Rewards = npc.Gifts.Select(gift => new { Chance = gift.Number(NpcRow.Chance), Action = gift }),
            Variants = Array.Empty<object>(),
        }),
    };

    [UserRecord] public IReadOnlyList<Npc> Npcs(Player player) => player.Read<GuestBook>().Guests;

    [Call("npcs")] public IReadOnlyList<Npc> GetNpcList(Player player) => Npcs(player);

    [Command]
    public void PlaceNpcInPark(Player player, [AsParameters] Placement placement, bool inLounge)
    {
        // Guests in the lounge take no room. The check comes before Create, so that a full park
        // refuses before anybody is placed.
        if (!inLounge) RequireRoom(player);
        var (npc, _, isNew) = Create(player, placement);
        (npc.ParkId, npc.ParkTemplateId, npc.InLounge) = (player.Park.State.Id, player.Park.State.TemplateId, inLounge);
        if (isNew) player.Get<PlayerStatistics>().Raise(Tallies.CharacterPlaced());
    }

    /// <summary>He may be sent to a park that has enough of them already, but not into that one from the lounge.</summary>
    [Command]
    public void UpdateNpc(
        Player player, [AsParameters] Move move, string parkTemplateId, bool inLounge, [MaxLength(LongestName)] string? name = null)
    {
        var npc = Find(player, move.InstanceId);
        // Staying in the park he belongs to needs no check; any other must be unlocked and not of
        // the type Rehab.
        if (npc.ParkTemplateId != parkTemplateId
            && (!player.Get<OwnParks>().Unlocked.Contains(parkTemplateId) || parks[parkTemplateId].Type == ParkType.Rehab))
            throw new Refusal($"Nobody can walk about in {parkTemplateId}.");
        // Has to look at InLounge before it is overwritten below, and to refuse before Put moves
        // him.
        if (npc.InLounge && !inLounge && parkTemplateId == player.Park.State.TemplateId) RequireRoom(player);
        // ParkId stays as it was set on placing. The name is overwritten each time, so a call
        // without one takes his name away.
        Put(npc, move);
        (npc.ParkTemplateId, npc.InLounge, npc.Name) = (parkTemplateId, inLounge, name);
    }

    [Command]
    public void RemoveNpc(Player player, string id, string userProductId) => Remove(player, new() { [id] = userProductId });

    public Npc Find(Player player, string id) => player.Get<GuestBook>().Guests.Find(npc => npc.Id == id) ?? throw Missing(id);

    /// <summary>
    /// Server code such as NeighbourParks.LayOut places guests this way, in the park it passes and
    /// without the room check of PlaceNpcInPark.
    /// </summary>
    public override Npc Place(Player player, Park park, string template, int cellX, int cellY, int rotation)
    {
        var npc = base.Place(player, park, template, cellX, cellY, rotation);
        (npc.ParkId, npc.ParkTemplateId) = (park.State.Id, park.State.TemplateId);
        return npc;
    }

    /// <summary>
    /// The park is ignored, since a single list holds the guests of all parks.
    /// </summary>
    protected override List<Npc> ObjectsIn(Player player, Park park) => player.Get<GuestBook>().Guests;

    protected override void Begin(Player player, Npc npc, NpcRow template, ProductInfo? info, bool isNew)
    {
        var before = info as NPCUserProductInfo;
        // Without such a record he keeps the defaults of Npc: no name, level 1 and no gifts. This
        // must precede the next line, which needs the restored gift count for the first wait.
        if (before is not null) (npc.Name, npc.Level, npc.RewardAmount) = (before.Name, before.Level, before.RewardAmount);
        npc.RewardCooldown = player.Now.AddSeconds(template.Times.FirstWait(isNew, npc.RewardAmount));
    }

    /// <summary>
    /// Null if nothing sets him apart from a new guest; a single gift, a name or level 2 is enough
    /// for a record.
    /// </summary>
    protected override ProductInfo? Remember(Player player, Npc npc) =>
        string.IsNullOrEmpty(npc.Name) && npc.Level <= 1 && npc.RewardAmount < 1 ? null
            : new NPCUserProductInfo(npc.Name, npc.Level, npc.RewardAmount);

    private void RequireRoom(Player player)
    {
        if (Strolling.IsFull(player.Park.Guests.Count(), constants[Strolling.MostKey])) throw new Refusal("The park is full of guests.");
    }
}
