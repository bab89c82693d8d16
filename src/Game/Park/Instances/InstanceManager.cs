/*
 * Creates the player's own park and the one he visits, and moves him between them, one journey at
 * a time. GoHome and Visit only decide which parks are given up and how the next one is made;
 * Switch covers the screen and starts Travel, which waits, disposes, then makes and loads the next
 * park, and Arrived ends the journey. The own park exists only once the game prototypes are in,
 * and Own and Current are null before that. Switching guards the way, and the loading field holds
 * the routine that DeInitializeSelf stops.
 */
using System.Collections;
using Halvorn.Core.Application;
using Halvorn.Core.Entities;
using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Core.Resources;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Templates;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Rendering.Cameras;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Ui.Loading;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Park.Instances;

/// <inheritdoc cref="IInstanceManager"/>
public sealed class InstanceManager : InitializableService, IInstanceManager
{
    /// <summary>So long the loading screen needs to cover the park.</summary>
    private const double Farewell = 0.5;

    /// <summary>Beginners don't wait for what only later parts of the game need.</summary>
    private const int FirstLevelThatWaits = 2;

    private readonly ParkService parkService;
    private readonly IUserManager userManager;
    private readonly IResourceManager resourceManager;
    private readonly ICoroutineStarter routines;
    private readonly IInputManager inputManager;
    private readonly IAllParksManager parks;
    private Routine? loading;

    public InstanceManager(
        IMessageBus messageBus, ParkService parkService, IUserManager userManager, IResourceManager resourceManager,
        ICoroutineStarter routines, IInputManager inputManager, IAllParksManager parks) : base(messageBus)
    {
        (this.parkService, this.userManager, this.resourceManager) = (parkService, userManager, resourceManager);
        (this.routines, this.inputManager, this.parks) = (routines, inputManager, parks);
        // CreateOwn needs the park templates, and DefaultParkTemplate throws without them, so they
        // have to be there before this message comes.
        messageBus.Subscribe<AllGamePrototypesReceivedMessage>(_ => Own = Current = CreateOwn(parks.DefaultParkTemplate));
        messageBus.Subscribe<SwitchToOwnParkMessage>(GoHome);
        messageBus.Subscribe<SwitchToOtherUserParkMessage>(Visit);
    }

    public override int PriorityNum => 4;
    public Instance Own { get; private set; } = null!;
    public Instance? Friend { get; private set; }
    public Instance Current { get; private set; } = null!;
    /// <summary>
    /// OfType leaves out nulls, so before the first visit this is just Own, and nothing at all
    /// before the prototypes come.
    /// </summary>
    public IEnumerable<Instance> Instances => new[] { Own, Friend }.OfType<Instance>();
    public bool IsOwn => Current.IsOwn;
    public bool Switching { get; private set; }

    protected override void InitializeSelf()
    {
        // Each run begins in the main park, wherever the last one has ended.
        BaseParkManager.CurrentParkType = ParkType.Main;
        AddSubscribtionForCleanup(Bus.Subscribe<UserDataReceivedMessage>(_ => loading = routines.StartCoroutine(LoadMainPark())));
        IsInitializedSelf = true;
    }

    protected override void DeInitializeSelf()
    {
        // Stopped first, so that a half-finished journey can't make or load a park after the
        // disposal below.
        routines.StopCoroutine(loading);
        Switching = false;
        // An empty park stays until the next one comes, so that nobody has to ask whether there is one.
        foreach (var instance in Instances) instance.Dispose();
        (Friend, Current) = (null, Own);
    }

    private IEnumerator LoadMainPark()
    {
        // At level 1 the park loads at once; from level 2 on it waits for the preload.
        if (userManager.User.CurrentLevel >= FirstLevelThatWaits) yield return Wait.Until(() => resourceManager.IsPreloadDone);
        Own.ParkManager.GetAllParkData(() => Bus.Publish(new HideLoadingScreenMessage(this, false)));
    }

    private void GoHome(SwitchToOwnParkMessage message)
    {
        // Without an id the target is the template of Own, which a visit leaves untouched, so this
        // leads back to the park he was in last.
        var id = string.IsNullOrEmpty(message.ParkTemplateId) ? Own.ParkManager.ParkTemplate.Id.ToString() : message.ParkTemplateId;
        if (parks.ParkTemplates.FirstOrDefault(template => template.Id.ToString() == id) is not { } target)
        {
            Log.Warning($"There is no park \"{id}\" to go to.");
            return;
        }
        // Who comes back from a visit finds his park as he has left it.
        var stays = Current != Own && Own.ParkManager.ParkTemplate == target;
        // On the way back from a visit to the same own park, just the visited park is given up and
        // Own is loaded again; otherwise all loaded parks go and Own is made anew. CreateOwn runs
        // inside the delegate, so not before the old parks are disposed.
        Switch(
            target, stays ? [Friend!] : [.. Instances], () => Own = stays ? Own : CreateOwn(target), message.Callback, message.WindowType);
    }

    private void Visit(SwitchToOtherUserParkMessage message)
    {
        var template = parks.DefaultParkTemplate;
        Switch(template, Friend is null ? [] : [Friend], () =>
        {
            var entities = new SilentEntityManager(Bus);
            var manager = new FriendParkManager(Bus, parkService, entities, userManager, message.UserId, template, () =>
            {
                // Switching is cleared before the callback, as a way home that it asks for would
                // be dropped otherwise.
                Switching = false;
                message.NobodyThere?.Invoke();
            });
            return Friend = new(message.InstanceType, entities, manager, Bus);
        }, message.Callback);
    }

    /// <param name="target">What the player is to see while he waits.</param>
    /// <param name="left">Parks that nobody needs any more.</param>
    /// <param name="arrive">Gives the park to load.</param>
    /// <param name="callback">Called once it is there.</param>
    /// <param name="window">Opened then.</param>
    private void Switch(IParkTemplate target, Instance[] left, Func<Instance> arrive, Action? callback, Type? window = null)
    {
        // A request during a journey is dropped, and its callback isn't called.
        if (Switching) return;
        // The background is chosen by number, one above the park type, so the two enums have to
        // keep the same order.
        Bus.Publish(new ShowLoadingScreenMessage("", this, (LoadingBackground)(target.Type + 1)));
        loading = routines.StartCoroutine(Travel(left, arrive, callback, window));
    }

    private IEnumerator Travel(Instance[] left, Func<Instance> arrive, Action? callback, Type? window)
    {
        Switching = true;
        if (!inputManager.IsDefaultInputMode()) inputManager.StopInputMode(InputModeStop.Cancel);
        Bus.Publish(new ParkSwitchStartedMessage(this));
        // Current is still the park that is being left.
        if (IsOwn) parkService.VoParkHolder.ReplacePopularity();
        yield return Wait.Seconds(Farewell);
        foreach (var instance in left) instance.Dispose();
        if (left.Contains(Friend)) Friend = null;
        Bus.Publish(new ParkSwitchingMessage(this));
        var old = Current;
        Current = arrive();
        Current.ParkManager.Load(() => Arrived(old, callback, window));
    }

    private void Arrived(Instance old, Action? callback, Type? window)
    {
        // The callback and the listeners to ParkSwitchedMessage run while Switching is still true,
        // so a journey they ask for at once is dropped.
        callback?.Invoke();
        Bus.Publish(new ParkSwitchedMessage(old, Current, this, IsOwn));
        // The loading screen stays as long as the player travels.
        Switching = false;
        Bus.Publish(new ResetCameraMessage(this, false));
        Bus.Publish(new HideLoadingScreenMessage(this, false));
        if (window is not null) Bus.Publish(new Navigate(this, window, NavigateAction.Show, WindowMode.ShowOverlay));
    }

    private Instance CreateOwn(IParkTemplate template)
    {
        var entities = new EntityManager(Bus);
        return new(InstanceType.Own, entities, new ParkManager(Bus, parkService, entities, userManager, template), Bus);
    }
}
