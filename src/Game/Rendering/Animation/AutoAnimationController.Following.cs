/*
 * Ties this controller to the player of another one, its master. When the master changes its
 * animation, the matching own one is looked up by the id of the master's and started at once.
 * While the two are paired, updates of the own player pull it to the master's frame. The pair ends
 * when the own animation completes or the master changes again.
 */
using Halvorn.Engine.Logging;
using Halvorn.Fennic.Rendering.Animation.Config;

namespace Halvorn.Fennic.Rendering.Animation;

/// <summary>A figure or thing can accompany another one: a toy moves as the animal does that plays with it.</summary>
public sealed partial class AutoAnimationController
{
    /// <summary>What it does, by what the other one does.</summary>
    private readonly Dictionary<long, AutoAnimationAnimConfig> slaveAnimations = [];

    private IAnimationPlayer? master;
    private (AutoAnimationPlaybackItem Master, AutoAnimationAnimConfig Own)? together;

    // Made once: animals come to their toys all day.
    private EventHandler<AnimationChangedEventArgs> Follow => field ??= OnAnimationChanged;
    private EventHandler<AnimationUpdatedEventArgs> KeepStep => field ??= SyncTime;
    private Action LetGo => field ??= StopListenForMasterAnimations;
    private AnimationCompleteCallback Parted => field ??= _ => Part();

    /// <summary>Accompanies another figure from now on, and none else.</summary>
    public void StartListenForMasterAnimations(AutoAnimationController masterController)
    {
        // Leaves an earlier master first, so that no handler stays on it. This also ends what is
        // playing here, even if there was no master.
        StopListenForMasterAnimations();
        master = masterController.player;
        if (master is null) return;
        master.AnimationChanged += Follow;
        master.Ended += LetGo;
    }

    public void StopListenForMasterAnimations()
    {
        if (master is not null)
        {
            master.AnimationChanged -= Follow;
            master.Ended -= LetGo;
            master = null;
        }
        player?.ClearPendingAnimations();
        player?.CompleteCurrentAnimation();
    }

    /// <summary>
    /// Initialize calls this after adding the content file, because only what configs holds by then
    /// is registered.
    /// </summary>
    private void RegisterSlaveAnimations()
    {
        foreach (var animation in configs.SelectMany(static config => config.States).SelectMany(static state => state.Animations))
            if (animation.MasterAnimation is { } id && !slaveAnimations.TryAdd(id, animation))
                Log.Warning($"{Object.Name} has two animations that accompany {id}: {slaveAnimations[id]} counts, {animation} doesn't.");
    }

    private void OnAnimationChanged(object? sender, AnimationChangedEventArgs change)
    {
        Part();
        if (change.New is null || !slaveAnimations.TryGetValue(change.New.Config.Id, out var own)) return;
        player!.ClearPendingAnimations();
        player.CompleteCurrentAnimation();
        // Set only after the old animation is completed: its callback may be Parted, which would
        // clear a pair set earlier.
        together = (change.New, own);
        player.AnimationUpdated += KeepStep;
        // If it can't be played, Parted is called with Failed and undoes the pairing.
        PlayAnimation(own.Name, Parted, immediately: true);
    }

    private void Part()
    {
        if (together is null) return;
        together = null;
        player?.AnimationUpdated -= KeepStep;
    }

    private void SyncTime(object? sender, AnimationUpdatedEventArgs update)
    {
        if (together is not { } pair || update.Animation.Config != pair.Own) return;
        if (update.Animation.Frame != pair.Master.Frame) player!.SyncronizeNormalizedTime(pair.Master.Frame);
    }
}
