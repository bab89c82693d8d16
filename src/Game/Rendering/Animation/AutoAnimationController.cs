using System.Collections.Concurrent;
using System.Numerics;
using Halvorn.Engine.Animation;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Rendering.Animation.Config;

namespace Halvorn.Fennic.Rendering.Animation;

/// <summary>
/// Leads a figure from state to state. It does what it is asked for, goes through the animations that lead from one state into another, and
/// otherwise does by itself what belongs to its state.
/// </summary>
public sealed partial class AutoAnimationController : Component, IAnimationPlaybackContext, IAnimationProvider, IRestrictedHeight
{
    /// <summary>The content files that have been read. All figures of a kind share one.</summary>
    private static readonly ConcurrentDictionary<string, AutoAnimationConfig> Known = new();

    private readonly List<AutoAnimationConfig> configs = [];

    /// <summary>The last of each animation. A figure does the same few all its life.</summary>
    private readonly Dictionary<AutoAnimationAnimConfig, AutoAnimationPlaybackItem> played = new(ReferenceEqualityComparer.Instance);

    private AutoAnimationStateCollection states = new();
    private AutoAnimationStateItem? currentState;
    private IAnimationPlayer? player;
    private IAnimationResourceProvider resourceProvider = null!;
    private IAutoAnimationFilter filter = null!;
    private bool animationPending, refusing;
    private float? minY, maxY;

    public event VisualStateChangedHandler? VisualStateChanged;

    /// <summary>The content file that says what the figure can do.</summary>
    public string? Config { get; set; }

    /// <summary>The state in which it begins.</summary>
    public string DefaultStateName { get; set; } = "default";

    public string CurrentStateName => currentState?.Name ?? "";
    public bool IsInitialized => player is not null;

    /// <summary>What it does now need not be finished before it does something else.</summary>
    public bool IsInterruptable => player is not null && player.CurrentAnimation is null or { Config.Abortable: true };

    /// <summary>There is something that it does by itself in this state.</summary>
    public bool HasValidAnimations => currentState is not null && filter.FilterAnimations(this, currentState.Animations) is not null;

    public AutoAnimationDebugInfo DebugInfo => new(this, states, player);

    public bool IsRestricted => MinY is not null && MaxY is not null && MinY != MaxY;
    public float? MinY => Room?.Low ?? minY;
    public float? MaxY => Room?.High ?? maxY;

    /// <summary>The heights that the water around it leaves. They count in place of its own.</summary>
    public (float Low, float High)? Room { get; set; }
    public float StartHeight => float.Lerp(MinY ?? 0, MaxY ?? 0, Dice.Shared.NextSingle());

    private bool CanAct => IsInitialized && Enabled && !Destroyed;

    /// <summary>Gives it what it needs, once.</summary>
    public void Initialize(IAnimationPlayer player, IAnimationResourceProvider resources, IAutoAnimationFilter filter)
    {
        if (IsInitialized) return;
        (this.player, resourceProvider, this.filter) = (player, resources, filter);
        if (Config is not null) AddConfigs([Known.GetOrAdd(Config, ContentFile.Read<AutoAnimationConfig>)]);
        RegisterSlaveAnimations();
        SetCurrentState(DefaultStateName, notify: false);
    }

    /// <summary>Does something, in the state to which it belongs.</summary>
    /// <param name="onComplete">Called when it has done it, or can't.</param>
    /// <param name="immediately">It drops what it does now.</param>
    public void PlayAnimation(string name, AnimationCompleteCallback? onComplete = null, bool immediately = false, bool crossFade = false)
    {
        if (immediately || IsInterruptable) player?.CompleteCurrentAnimation();
        var state = CanAct ? states.FindStateContainingAnimation(name) : null;
        if (state is null)
        {
            if (CanAct) Log.Warning($"Animation '{name}' is unknown at '{Object.Name}'");
            Refuse(onComplete);
            return;
        }
        player!.ClearPendingAnimations();
        if (currentState is null) SetCurrentState(state.Name);
        else if (currentState.GetAnimation(name) is null) SetVisualState(state.Name);
        Enqueue(state.GetAnimation(name)!, onComplete, crossFade, immediately);
        animationPending = false;
    }

    /// <summary>Goes into another state, by the animations that lead there if there are any.</summary>
    /// <param name="onComplete">Called before the state changes for the last time, or when there is no such state.</param>
    /// <param name="force">It is there at once.</param>
    public void SetVisualState(string target, AnimationCompleteCallback? onComplete = null, bool force = false)
    {
        if (force || IsInterruptable) player?.CompleteCurrentAnimation();
        if (!CanAct || states.GetState(target) is null)
        {
            Refuse(onComplete);
            return;
        }
        if (CurrentStateName == target)
        {
            onComplete?.Invoke(AnimationResult.Success);
            return;
        }
        player!.ClearPendingAnimations();
        animationPending = false;
        if (!force && currentState is not null && states.FindTransition(currentState.Name, target) is { } way)
        {
            for (var i = 0; i < way.Count; i++) Enqueue(way[i], i == way.Count - 1 ? onComplete : null);
            return;
        }
        SetCurrentState(target);
        onComplete?.Invoke(AnimationResult.Success);
    }

    public void StopAnimation() => player?.CompleteCurrentAnimation();

    /// <summary>Stops what it does, and drops what it was to do next.</summary>
    public void CancelAnimations()
    {
        player?.ClearPendingAnimations();
        StopAnimation();
    }

    /// <summary>It does nothing by itself until it is asked for the next thing.</summary>
    public void SetAnimationPending() => animationPending = true;

    public bool HasAnimation(string name) => states.HasAnimation(name);
    public bool HasAnimation(long id) => states.HasAnimation(id);
    public AutoAnimationAnimConfig? TryGetAnimationConfig(string name) => states.TryGetAnimation(name);
    public AutoAnimationAnimConfig GetAnimationConfig(string name) => states.GetAnimation(name);
    public AutoAnimationAnimConfig GetAnimationConfigById(long id) => states.GetAnimation(id);

    /// <summary>An animation to be played by somebody else's doing. Its clip begins to load.</summary>
    public AutoAnimationPlaybackItem GetAnimation(string name) => new(GetAnimationConfig(name), this, resourceProvider);

    /// <summary>The names of all animations that begin like this.</summary>
    public IEnumerable<string> GetAnimationVariants(string text) => states.GetAnimationVariants(text);

    /// <summary>An animation that it might do by itself in a state; none if there is none.</summary>
    public AutoAnimationPlaybackItem? GetValidAnimation(string stateName) =>
        states.GetState(stateName) is { } state && filter.FilterAnimations(this, state.Animations) is { } config
            ? new(config, this, resourceProvider) : null;

    /// <summary>The way that an animation takes. None as long as its clip isn't there.</summary>
    public AnimationReference? GetReference(string name)
    {
        var config = GetAnimationConfig(name);
        return resourceProvider.GetAnimation(config) is { } clip
            ? new(config, clip, Object.FindBelow<Animator>(hidden: true)?.Skeleton?.LegLength ?? 1) : null;
    }

    public bool GetAnimationOrigin(string name, out Vector3 position, out Quaternion rotation)
    {
        var reference = GetReference(name);
        (position, rotation) = (reference?.GetReferencePosition(0) ?? Vector3.Zero, reference?.Rotation ?? Quaternion.Identity);
        return reference is { Exists: true };
    }

    /// <summary>It can do more from now on.</summary>
    public void AddConfigs(IEnumerable<AutoAnimationConfig> more)
    {
        foreach (var config in more)
        {
            states.AddConfig(config);
            if (!configs.Contains(config)) configs.Add(config);
            if (config.MinY == config.MaxY) continue;
            minY = Math.Max(minY ?? config.MinY, config.MinY);
            maxY = Math.Min(maxY ?? config.MaxY, config.MaxY);
        }
    }

    /// <summary>It can do nothing any more, and stays in its state.</summary>
    public void ClearConfigs()
    {
        slaveAnimations.Clear();
        states = new AutoAnimationStateCollection();
        if (currentState is not null) currentState = states.CreateEmptyState(currentState.Name);
        CancelAnimations();
    }

    void IAnimationPlaybackContext.AnimationStarted(AutoAnimationPlaybackItem item) { }

    void IAnimationPlaybackContext.AnimationDone(AutoAnimationPlaybackItem item)
    {
        if (!string.IsNullOrEmpty(item.Config.TargetState)) SetCurrentState(item.Config.TargetState);
    }

    void IAnimationPlaybackContext.AnimationAborted(AutoAnimationPlaybackItem item) { }

    /// <summary>Who has nothing to do does something by himself.</summary>
    protected override void OnUpdate(float seconds)
    {
        if (animationPending || currentState is null) return;
        if (player is not { InputRequired: true, CurrentAnimation: null, PendingAnimation: null }) return;
        if (filter.FilterAnimations(this, currentState.Animations) is { } config) Enqueue(config);
    }

    protected override void OnDestroy()
    {
        StopListenForMasterAnimations();
        player = null;
    }

    private void SetCurrentState(string name, bool notify = true)
    {
        if (currentState?.Name == name) return;
        currentState = states.CreateEmptyState(name);
        if (notify) VisualStateChanged?.Invoke(this, name);
        player?.CurrentAnimationStateNameChanged(name);
    }

    private void Enqueue(
        AutoAnimationAnimConfig config, AnimationCompleteCallback? callback = null, bool crossFade = false, bool forced = false)
    {
        if (played.TryGetValue(config, out var item) && item is { State: AutoAnimationPlaybackState.Done, Clip: not null })
            item.Again(callback);
        else played[config] = item = new(config, this, resourceProvider, callback);
        (item.CrossFade, item.ForcedPlayback) = (crossFade, forced);
        player!.Enqueue(item);
    }

    /// <summary>Who answers a refusal by asking again isn't refused once more: the two would call each other without end.</summary>
    private void Refuse(AnimationCompleteCallback? onComplete)
    {
        if (refusing) return;
        refusing = true;
        try { onComplete?.Invoke(AnimationResult.Failed); }
        finally { refusing = false; }
    }
}
