using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Features.Extensions;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rendering.Terrain;
using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Park.Loading;

/// <summary>Asks the server for a park and keeps the records of the player's parks up to date. Heirs fill the park.</summary>
public abstract class BaseParkManager(
    IMessageBus messageBus, ParkService parkService, IEntityManager entityManager, IUserManager userManager, IParkTemplate parkTemplate)
    : IParkManager
{
    private Action? completion;
    private bool ended;

    /// <summary>The kind of the player's own park that he is in, or was in before he went to visit somebody.</summary>
    public static ParkType CurrentParkType { get; internal set; }

    /// <summary>That park is the Animal Hospital.</summary>
    public static bool InRehab => CurrentParkType == ParkType.Rehab;

    public VOPark? ParkData { get; private set; }
    public bool IsInitialized { get; private set; }
    public IEntityManager EntityManager => entityManager;
    public IParkTemplate ParkTemplate => parkTemplate;

    /// <summary>Whose park it is.</summary>
    public virtual string UserId => userManager.User.Id.ToString();

    protected IMessageBus Bus => messageBus;
    protected ParkService ParkService => parkService;
    protected static IFactoryManager FactoryManager => ServiceLocator.GetService<IFactoryManager>();
    protected static IStatistics Statistics => ServiceLocator.GetService<IStatistics>();

    private VOParkHolder Parks => parkService.VoParkHolder;

    /// <summary>What it had before, if it comes back from a visit; else it asks the server.</summary>
    public void Load(Action? callback)
    {
        completion = callback;
        if (!IsInitialized) RefreshPark();
        else
        {
            Show(Parks.GetVOPark(parkTemplate.Type)!);
            OnCompleteParkHandled();
        }
    }

    public void GetAllParkData(Action? callback)
    {
        completion = callback;
        Parks.Clear();
        parkService.getAllParkOfUser.Call(Answer<GetAllParksOfUserResponse>(OnAllParks), null, UserId);
    }

    public virtual void DeInitialize()
    {
        ended = true;
        entityManager.RemoveEntities([.. entityManager.GetEntities()]);
        (completion, ParkData, IsInitialized) = (null, null, false);
    }

    /// <summary>Asks the server for the park.</summary>
    protected virtual void RefreshPark()
    {
        object?[] travel = [UserId, Parks.currentPark!.TemplateId, parkTemplate.Id];
        if (Parks.HasVOPark(parkTemplate.Id.ToString()))
            parkService.changeParkOfUser.Call(Answer<GetCompleteParkOfUserResponse>(OnCompletePark), null, travel);
        else parkService.changeToUnlockedParkOfUser.Call(Answer<GetUnlockedParkOfUserResponse>(OnUnlockedPark), null, travel);
    }

    /// <summary>Everything stands in the park.</summary>
    protected virtual void OnCompleteParkHandled()
    {
        var callback = completion;
        completion = null;
        callback?.Invoke();
        IsInitialized = true;
    }

    /// <summary>The player comes to another of his parks, or to somebody else's.</summary>
    protected virtual void HandleCompletePark(GetCompleteParkOfUserResponse response, Action onComplete)
    {
        if (response.toPark is { } entered && response.fromPark!.Id == Parks.currentPark!.Id) Enter(entered, response.fromPark);
        else Show(response.fromPark!);
    }

    /// <summary>The game begins in the main park.</summary>
    protected virtual void HandleAllParks(GetAllParksOfUserResponse response, Action onComplete)
    {
        foreach (var park in response.parks) Parks.AddVOPark(park);
        var main = response.parks.Find(static park => park.ParkType == ParkType.Main);
        Enter(main ?? throw new InvalidDataException("The player has no main park."), null);
    }

    /// <summary>The player comes to a park of his for the first time.</summary>
    protected virtual void HandleUnlockedPark(GetUnlockedParkOfUserResponse response, Action onComplete) =>
        Enter(response.unlockedPark!, response.currentPark);

    /// <summary>Waits for an answer, which nobody needs any more if the player has left meanwhile.</summary>
    protected Action<T> Answer<T>(Action<T> handle) => response =>
    {
        if (!ended && response is not null) handle(response);
    };

    protected void OnCompletePark(GetCompleteParkOfUserResponse response)
    {
        if (response.fromPark is null) return;
        HandleCompletePark(response, OnCompleteParkHandled);
        // What is counted in somebody else's park is none of the player's business.
        if (ParkData == Parks.currentPark && response.statistics is { } statistics) Statistics.UpdateStatistics(statistics);
        messageBus.Publish(new ParkReceivedMessage(this, response.fromPark));
    }

    private void OnAllParks(GetAllParksOfUserResponse response)
    {
        HandleAllParks(response, OnCompleteParkHandled);
        messageBus.Publish(new ParkReceivedMessage(this, ParkData!));
    }

    private void OnUnlockedPark(GetUnlockedParkOfUserResponse response)
    {
        if (response is not { currentPark: { } left, unlockedPark: not null }) return;
        HandleUnlockedPark(response, OnCompleteParkHandled);
        messageBus.Publish(new ParkReceivedMessage(this, left));
    }

    private void Enter(VOPark entered, VOPark? left)
    {
        if (left is not null) Parks.ReplaceCurrentVOPark(left);
        if (!Parks.ReplaceVOPark(entered.ParkType, entered)) Parks.AddVOPark(entered);
        Parks.currentPark = entered;
        CurrentParkType = entered.ParkType;
        Show(entered);
    }

    private void Show(VOPark park)
    {
        ParkData = park;
        var extensions = ServiceLocator.GetService<IExtensionManager>();
        extensions.SetPark(park, parkTemplate);
        ServiceLocator.GetService<ITerrainManager>().SetPark(park, parkTemplate);
        extensions.ValidateOverrideTerrain(park);
    }
}
