/*
 * Keeps the park templates and the ids of the parks that are available to the player or unlocked
 * by him, and answers questions about both. The templates come with the answer to GetRequest, the
 * id lists with UserDataReceivedMessage, and MakeParkAvailable and UnlockPark add to the lists
 * during the run. Look-ups by park type go through Find and throw until the templates are in. Load
 * is a separate task: it hands the definitions of game objects to the factories' repositories.
 */
using System.Diagnostics.CodeAnalysis;
using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Core.Resources;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Templates;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Definitions;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Park.Kinds;

/// <summary>Knows the parks. It also reads what the things in them are made of.</summary>
public sealed partial class AllParksManager(IMessageBus messageBus)
    : InitializableService(messageBus), IAllParksManager, IGraphLoader, ITemplateRequester
{
    private List<VOParkTemplate> templates = [];
    private List<string> availableParks = [], unlockedParks = [];

    public override int PriorityNum => 1;
    public IReadOnlyList<IParkTemplate> ParkTemplates => templates;
    public IReadOnlyList<string> AvailableParks => availableParks;
    public IReadOnlyList<string> UnlockedParks => unlockedParks;
    public IParkTemplate DefaultParkTemplate => Find(ParkType.Main);

    public bool UserHasParkType(ParkType parkType) => unlockedParks.Contains(GetTemplateIdByParkType(parkType));

    public void MakeParkAvailable(string templateId)
    {
        if (!availableParks.Contains(templateId)) availableParks.Add(templateId);
    }

    public void UnlockPark(string templateId)
    {
        if (!unlockedParks.Contains(templateId)) unlockedParks.Add(templateId);
        // Runs even if the park was unlocked before; an id without a template is still remembered,
        // but unlocks no feature.
        if (templates.Find(template => template.Id.ToString() == templateId)?.Unlock is { } feature)
            ServiceLocator.GetService<IUnlockManager>().UnlockFeature(feature);
    }

    /// <summary>
    /// Goes by the first product that can't stand in the main park and has a park type that the
    /// player lacks. A product without park types yields no pair and is passed over; one without a
    /// construction plan gives the category All. If nothing is found, the id is null and the answer
    /// false.
    /// </summary>
    public bool IsParkUnlockNeededForActionRewards(
        IEnumerable<IAction> actions, [NotNullWhen(true)] out string? neededParkTemplateId, out ConstructionCategory constructionCategory)
    {
        (neededParkTemplateId, constructionCategory) = (
            from product in ProductsOf(actions)
            where !product.ParkTypes.Contains(ParkType.Main)
            from type in product.ParkTypes
            where !UserHasParkType(type)
            select (GetTemplateIdByParkType(type), product.GetExtensionData<IConstructionPlan>()?.Category ?? ConstructionCategory.All))
            .FirstOrDefault((null!, ConstructionCategory.All));
        return neededParkTemplateId is not null;
    }

    /// <summary>
    /// An empty list is false, though All alone would say true. A product without park types fits
    /// everywhere, and actions that give no product don't count against it.
    /// </summary>
    public bool DoesActionListOnlyContainParkType(IReadOnlyCollection<IAction> actions, ParkType parkType) =>
        actions.Count > 0 && ProductsOf(actions).All(product => product.ParkTypes.Count == 0 || product.ParkTypes.Contains(parkType));

    public ParkType GetParkTypeById(string templateId) => templates.First(template => template.Id.ToString() == templateId).Type;

    public string GetTemplateIdByParkType(ParkType parkType) => Find(parkType).Id.ToString();

    public ITemplateRequest GetRequest() =>
        new TemplateRequest<GetParkTemplatesResponse>((response, _) => templates = response.Templates, "park", "getTemplates");

    public void Load(IGraphSerializer node)
    {
        var repositories = ServiceLocator.GetService<IInitializableFactoryManager>();
        foreach (var thing in node.GetChildNodes("gameobject"))
            repositories.ConditionallyAddGameObjectDefinition(
                thing.GetAttribute("type", ""), thing.GetAttribute("id", ""), GameObjectReader.Read(thing));
    }

    protected override void InitializeSelf()
    {
        // Both lists are replaced, so what was added before this message is lost unless the user
        // data has it.
        AddSubscribtionForCleanup(Bus.Subscribe<UserDataReceivedMessage>(
            message => (availableParks, unlockedParks) = (message.UserData.AvailableParks, message.UserData.UnlockedParks)));
        IsInitializedSelf = true;
    }

    protected override void DeInitializeSelf() { }

    private static IEnumerable<IProductTemplate> ProductsOf(IEnumerable<IAction> actions) =>
        from reward in actions.OfType<AddProductAction>()
        where reward.IsSupported
        select ServiceLocator.GetService<IProductManager>().GetTemplate(reward.ProductId);

    private VOParkTemplate Find(ParkType type) => templates.First(template => template.Type == type);
}
