using System.Collections;
using Halvorn.Core.DataBinding;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Ui.Kit;

/// <summary>
/// The base of what stands behind windows, popups and parts of them. A content file names it, fills its public members and calls its
/// operations; it says what happens in them. What it subscribes to in <see cref="Init"/> ends when it goes out of sight.
/// </summary>
public abstract class ViewModelBehavior : Component, IViewModel
{
    private readonly List<MessageSubscriptionToken> tokens = [];
    private Action? onEnable;
    private bool timerStarted;
    private Wait? timerInterval;
    private int timersStopped;

    protected IMessageBus Bus { get; private set; } = null!;
    protected IServiceLocator Services { get; private set; } = null!;

    /// <summary>Each time it comes into sight, a timer of one second starts.</summary>
    protected bool ContinueTimerOnInit { get; set; }

    /// <summary><see cref="StartTimer"/> adds a timer to one that runs.</summary>
    protected bool AllowRestartTimer { get; set; }

    /// <summary><see cref="Dipose"/> runs each time it goes out of sight too.</summary>
    protected bool DisposeOnDisable { get; set; }

    /// <summary>Once, before all others: here it gets the services that it uses.</summary>
    protected virtual void registerServices()
    {
        Services = ServiceLocator.Instance!;
        Bus = Services.GetService<IMessageBus>();
    }

    /// <summary>Once, when it has its services.</summary>
    protected virtual void OnAwake() { }

    /// <summary>Each time it comes into sight.</summary>
    protected virtual void Init() { }

    /// <summary>A moment after it came into sight, if it is still there.</summary>
    protected virtual void LateInit() { }

    protected virtual void OnTimerTick() { }

    /// <summary>Each time it goes out of sight.</summary>
    protected virtual void DeInit() => StopTimer();

    /// <summary>When it is gone for good.</summary>
    protected virtual void Dipose() { }

    /// <summary>Gets all messages of a type until this goes out of sight.</summary>
    protected MessageSubscriptionToken ListenTo<TMessage>(Action<TMessage> handler) where TMessage : class, IMessage =>
        AddSubscribtionForCleanup(Bus.Subscribe(handler));

    /// <summary>Ends the subscription when this goes out of sight.</summary>
    protected MessageSubscriptionToken AddSubscribtionForCleanup(MessageSubscriptionToken token)
    {
        tokens.Add(token);
        return token;
    }

    /// <summary>Takes the token out of those that end with this; the subscription itself goes on.</summary>
    protected bool Unsubscribe(MessageSubscriptionToken token) => tokens.Remove(token);

    /// <summary>Calls once when this next comes into sight, for what needs it to be there.</summary>
    protected void RunOnEnable(Action call) => onEnable += call;

    /// <summary>Ticks at once and then each time these seconds have passed. A timer that runs takes over the new time.</summary>
    protected void StartTimer(float seconds)
    {
        timerInterval = Wait.Seconds(seconds);
        if ((timerStarted && !AllowRestartTimer) || !Object.Active) return;
        timerStarted = true;
        StartRoutine(TimerEvent());
    }

    protected void StopTimer()
    {
        timerStarted = false;
        timersStopped++;
    }

    /// <summary>Tells the player something.</summary>
    /// <param name="title">Without one it is an error.</param>
    protected void ShowPopup(string text, string? title = null, string icon = "") =>
        Bus.Show(new ShowTextMessage(this, text, title ?? Loca.Get("general_error"), icon));

    protected sealed override void OnCreate()
    {
        registerServices();
        OnAwake();
    }

    protected sealed override void OnEnable()
    {
        Init();
        if (Object.Active) StartRoutine(TriggerLateInit());
        var calls = onEnable;
        onEnable = null;
        calls?.Invoke();
        if (ContinueTimerOnInit) StartTimer(1);
    }

    protected sealed override void OnDisable()
    {
        DeInit();
        if (DisposeOnDisable) Dipose();
        foreach (var token in tokens) token.Dispose();
        tokens.Clear();
    }

    protected sealed override void OnDestroy() => Dipose();

    private IEnumerator TriggerLateInit()
    {
        yield return Wait.Seconds(0.1);
        LateInit();
    }

    private IEnumerator TimerEvent()
    {
        // A tick may stop the timer that it belongs to, even the very first one.
        for (var stopped = timersStopped; stopped == timersStopped;)
        {
            OnTimerTick();
            if (stopped == timersStopped) yield return timerInterval;
        }
    }
}
