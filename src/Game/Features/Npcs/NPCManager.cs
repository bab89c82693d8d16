/*
 * Holds the player's guests and puts them into the park on show. User data fills the list with
 * providers that have no entity yet; once the park's objects have spawned, those who belong there
 * get one from NPCFactory, which finds their provider here by id. Guests of a visited player are
 * kept apart as plain data and don't enter the list. Templates must be there before the user data
 * comes, since a guest without a known sort is dropped. Views learn of arrivals and departures by
 * the messages published here.
 */
using Halvorn.Core.Application;
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Templates;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Popularity;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Rules.Npcs;

namespace Halvorn.Fennic.Features.Npcs;

/// <inheritdoc cref="INPCManager"/>
public sealed class NPCManager : InitializableService, INPCManager, ITemplateRequester
{
    private readonly IFactoryManager factories;
    private readonly IInstanceManager instances;
    private readonly IAllParksManager parks;
    /// <summary>
    /// The player's guests in all parks and in the lounge, whether or not they have an entity now.
    /// </summary>
    private readonly List<NPCDataProvider> guests = [];

    /// <summary>Those of the player who was visited last.</summary>
    private List<NPCData> foreignGuests = [];

    public NPCManager(
        IMessageBus messageBus, IFactoryManager factories, IInstanceManager instances, IAllParksManager parks, ParkService parkService)
        : base(messageBus)
    {
        (this.factories, this.instances, this.parks) = (factories, instances, parks);
        // Each answer replaces the list, so SpawnAll finds the guests of the latest visit.
        parkService.getForeignParkOfUser.OnComplete += response => foreignGuests = response.ForeignNPCs;
    }

    public IEnumerable<GameEntity> NPCs => guests.Select(static guest => guest.Owner).OfType<GameEntity>();
    public IReadOnlyList<NPCDataProvider> NPCDataProviders => guests;
    public IEnumerable<NPCData> OownNPCs => guests.Where(static guest => !guest.Template.SpecialNPC).Select(static guest => guest.Data);

    /// <summary>
    /// Counts guests who have an entity and aren't in the lounge; one who was welcomed but not
    /// spawned takes no place.
    /// </summary>
    public bool CapReached => Strolling.IsFull(
        guests.Count(static guest => guest is { Owner: not null, Data.InLounge: false }), Const.Get(Strolling.MostKey));

    private TemplateRepository<VONPCTemplate> Templates => factories.GetFactory<NPCFactory>()!.Templates;

    /// <summary>
    /// Gives null, and puts nobody into the park, if he is in the lounge, no free path cell can be
    /// drawn, or the factory yields no entity in its default state.
    /// </summary>
    public GameEntity? SpawnNPC(NPCData data)
    {
        // The cell is drawn before the entity is made, so a park without a cell to stroll on
        // leaves no entity behind.
        if (data.InLounge || instances.Current.PathManager.DrawStrollingCells(1).FirstOrDefault() is not { } cell) return null;
        if (factories.CreateEntity(data) is not { CurrentState: GameEntityState.Default } guest) return null;
        AddNPC(guest);
        guest.Spatial.MoveTo(cell);
        instances.Current.EntityManager.AddEntity(guest);
        return guest;
    }

    public void AddNPC(GameEntity entity)
    {
        // In a foreign park nothing is listed. A guest from the user data is in the list already,
        // so NPCCreatedMessage goes out just for one who is new to it.
        if (!instances.IsOwn || entity.GetModule<NPCDataProvider>() is not { } guest || guests.Contains(guest)) return;
        guests.Add(guest);
        Bus.Publish(new NPCCreatedMessage(this, guest));
    }

    public void RemoveNPC(GameEntity entity)
    {
        if (entity.GetModule<NPCDataProvider>() is { } guest) RemoveNPC(guest);
    }

    public void RemoveNPC(NPCDataProvider guest)
    {
        guests.Remove(guest);
        Bus.Publish(new NPCRemovedMessage(this, guest));
    }

    public IReadOnlyList<VONPCTemplate> GetTemplates() => Templates.GetTemplates();

    /// <summary>
    /// An ordinary sort comes first as itself and then once for each variant; a special one gives
    /// its variants alone. An ordinary sort with two variants thus makes three entries, one without
    /// any makes one.
    /// </summary>
    public IEnumerable<VONPCTemplate> GetTemplatesByVariant() => GetTemplates().SelectMany(
        static sort => (sort.SpecialNPC ? [] : new[] { sort }).Concat((sort.Variants ?? []).Select(sort.As)));

    public VONPCTemplate? GetTemplate(string id) => Templates.GetTemplate(id);

    public NPCDataProvider? GetDataProviderById(MongoId id) => guests.Find(guest => guest.Data.Id.Equals(id));

    public List<NPCDataProvider> GetNPCsByTemplateId(string templateId) => guests.FindAll(guest => guest.TemplateName == templateId);

    /// <summary>
    /// A guest without a variant counts under his template's name, which matches the ids that
    /// GetTemplatesByVariant hands out.
    /// </summary>
    public List<NPCDataProvider> GetNPCsByVariantId(string variantId) => guests.FindAll(
        guest => variantId == (string.IsNullOrEmpty(guest.VariantId) ? guest.TemplateName : guest.VariantId));

    public List<NPCData> GetNPCDataByVariantId(string variantId) =>
        GetNPCsByVariantId(variantId).ConvertAll(static guest => guest.Data);

    public bool IsInCurrentPark(string parkTemplateId) =>
        instances.Current.ParkManager.ParkTemplate.Type == parks.GetParkTypeById(parkTemplateId);

    /// <summary>
    /// Null if no templates are loaded or the first one has no plan.
    /// </summary>
    public IProductTemplate? GetFirstProductTemplate() => GetTemplates() is [var first, ..]
        ? ServiceLocator.GetService<IConstructionManager>().GetPlanForObject($"{first.Id}")?.ProductTemplate : null;

    public ITemplateRequest GetRequest() => new TemplateRequest<GetNPCResponse>(
        (response, _) => Templates.SetTemplates(response.Templates), "npcs", "getNpcTemplates");

    protected override void InitializeSelf()
    {
        AddSubscribtionForCleanup(Bus.Subscribe<UserDataReceivedMessage>(message => Welcome(message.UserData.NPCs)));
        AddSubscribtionForCleanup(Bus.Subscribe<ParkObjectsSpawnedMessage>(_ => SpawnAll()));
        AddSubscribtionForCleanup(Bus.Subscribe<NPCSpawnMessage>(message => BringBack(message.Data)));
        IsInitializedSelf = true;
    }

    protected override void DeInitializeSelf()
    {
        guests.Clear();
        Templates.ClearTemplates();
    }

    /// <summary>One whose sort the game doesn't know stays away.</summary>
    private void Welcome(List<NPCData> own)
    {
        // Providers from earlier user data are dropped, so references to them held elsewhere no
        // longer belong to a listed guest.
        guests.Clear();
        guests.AddRange(
            from data in own
            let sort = GetTemplate(data.npc_id)
            where sort is not null
            select new NPCDataProvider(null, sort, data));
    }

    private void SpawnAll()
    {
        var here = instances.Current.ParkManager.ParkTemplate.Id.ToString();
        // The copy is needed because SpawnNPC can add to the list that OownNPCs is still reading.
        foreach (var data in (instances.IsOwn ? OownNPCs : foreignGuests).Where(data => data.ParkTemplateId == here).ToList())
            SpawnNPC(data);
    }

    private void BringBack(NPCData data)
    {
        // Popularity is announced as going from 0 to his own, and not at all if he couldn't be
        // spawned.
        if (IsInCurrentPark(data.ParkTemplateId) && SpawnNPC(data)?.GetModule<NPCDataProvider>() is { } guest)
            Bus.Publish(new EntityPopularityChangedMessage(this, 0, guest.Popularity));
    }
}
