using System.Diagnostics.CodeAnalysis;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Rules.Triggers;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Conditions;

/// <summary>The base of all conditions. The server calls each by the name of its class, which only says what is counted and when.</summary>
public abstract class VOCondition : ICondition
{
    /// <summary>The share of the target from which it is almost fulfilled.</summary>
    private const double Almost = 0.9;

    private const long NotYetCounted = -1;

    private readonly List<MessageSubscriptionToken> tokens = [];
    private long progress;
    private bool fulfilled, almostFulfilled;

    public event ConditionFulfilled? OnFullfilled;
    public event ConditionProgressChange? OnProgressChanged;
    public event ConditionAlmostFulfilledChange? OnAlmostFulfilledChanged;

    public string Type => GetType().Name;

    public virtual long Target { get; set; }

    /// <summary>Only what happens after it is first registered counts.</summary>
    public virtual bool CalcStartCount { get; set; }

    /// <summary>How much there was already when it began.</summary>
    public long StartCount { get; set; } = NotYetCounted;

    /// <summary>It is fulfilled as long as the target isn't reached.</summary>
    public bool NotCondition { get; set; }

    [JsonIgnore]
    public virtual bool Fulfilled => fulfilled;

    [JsonIgnore]
    public virtual bool AlmostFulfilled => almostFulfilled;

    /// <summary>This version of the game lets the player do what it counts. Until then, no task asks him for it.</summary>
    public virtual bool IsSupported => true;

    [JsonIgnore]
    public virtual long Progress
    {
        get => progress - Math.Max(StartCount, 0);
        set
        {
            var (before, goal) = (progress, Target + StartCount);
            progress = value;
            Evaluate();
            if (value != before && (before < goal || value < goal)) OnProgressChanged?.Invoke(this);
        }
    }

    /// <summary>The statistic that it follows, if any.</summary>
    [JsonIgnore]
    public virtual string SeasonpassTaskName => "";

    protected IMessageBus Bus { get; private set; } = null!;

    public virtual void Register()
    {
        Bus = ServiceLocator.GetService<IMessageBus>();
        EndSubscriptions();
        Init();
        if (!CalcStartCount) StartCount = 0;
        else if (StartCount == NotYetCounted) InitStartCount();
        RefreshProgress();
    }

    public virtual void DeRegister()
    {
        DeInit();
        EndSubscriptions();
    }

    public virtual void Recount() { }

    public virtual void CleanUp() { }

    public virtual Dictionary<string, object?> GetParams()
    {
        var parameters = new Dictionary<string, object?>();
        AddParams(parameters);
        return parameters;
    }

    public abstract string GetTaskText();

    public virtual string GetProgressText() => $"{GetTaskText()} {GetProgressNumberText()}";

    public override string ToString() => $"{Type}:Progress:{Progress}/{Target} {(Fulfilled ? "fulfilled" : "open")}";

    /// <summary>Takes its services, and listens to what changes the progress.</summary>
    protected abstract void Init();

    /// <summary>The progress as the game has it now, start count included; 0 for one that only counts messages.</summary>
    protected abstract long CalcProgress();

    protected virtual void DeInit() { }

    protected virtual void InitStartCount() => StartCount = CalcProgress();

    protected virtual void AddParams(Dictionary<string, object?> backendParams) { }

    protected void RefreshProgress() => Progress = CalcProgress();

    /// <summary>For those that count. "Progress += 1" would lose the start count.</summary>
    protected void AddProgress(long difference) => Progress = progress + difference;

    protected string GetProgressNumberText() =>
        Loca.Get(
        "simple_progress_text", "current", StringUtils.FormatNumber(Math.Max(0, Math.Min(Progress, Target))),
        "target", StringUtils.FormatNumber(Math.Max(1, Target)));

    /// <summary>A text, in which "amount" stands for the target.</summary>
    protected string Say(string key, params string[] tokens) => Loca.Get(key, ["amount", StringUtils.FormatNumber(Math.Max(1, Target)), .. tokens]);

    /// <summary>The name of a text or an icon, without the parts that are left out.</summary>
    protected static string Key(params object?[] parts) => string.Join('_', parts.OfType<object>()).ToLowerInvariant();

    protected static bool Given([NotNullWhen(true)] string? id) => !string.IsNullOrEmpty(id);

    /// <returns>None in a version of the game that hasn't got the feature.</returns>
    protected static T? FindService<T>() where T : class => ServiceLocator.HasService<T>() ? ServiceLocator.GetService<T>() : null;

    /// <summary>Counts anew with each message of a type.</summary>
    protected void RefreshOn<TMessage>() where TMessage : class, IMessage => ListenTo<TMessage>(_ => RefreshProgress());

    /// <summary>Gets all messages of a type as long as it is registered.</summary>
    protected MessageSubscriptionToken ListenTo<TMessage>(Action<TMessage> handler) where TMessage : class, IMessage =>
        Subscribe(Bus.Subscribe(handler));

    /// <summary>Ends the subscription when it is de-registered.</summary>
    protected MessageSubscriptionToken Subscribe(MessageSubscriptionToken token)
    {
        tokens.Add(token);
        return token;
    }

    /// <summary>Takes the token out of those that end with it; the subscription itself goes on.</summary>
    protected bool UnSubscribe(MessageSubscriptionToken token) => tokens.Remove(token);

    private void Evaluate()
    {
        if (Target == 0) Target = 1;
        var (was, wasAlmost, threshold) = (Fulfilled, almostFulfilled, (int)(Target * Almost));
        fulfilled = ConditionGoal.IsMet(progress, Target, StartCount, NotCondition);
        almostFulfilled = !fulfilled && threshold >= 1 && Progress >= threshold;
        var reached = fulfilled && !was;
        if (almostFulfilled != wasAlmost) OnAlmostFulfilledChanged?.Invoke(wasAlmost ? -1 : 1);
        if (reached) OnFullfilled?.Invoke(this);
    }

    private void EndSubscriptions()
    {
        foreach (var token in tokens) token.Dispose();
        tokens.Clear();
    }
}
