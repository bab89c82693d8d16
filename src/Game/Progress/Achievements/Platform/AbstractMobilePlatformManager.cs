/*
 * Ties the sign-in at a platform's game service to the start of the game. User data with a
 * sufficient level runs Init, and the message that the achievements are set up then runs
 * Authenticate. The answer arrives in OnSignedIn, which on success fetches the mirrored
 * achievements and lets the subclass synchronise. Subclasses supply the steps that differ between
 * platforms.
 */
using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Logging;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Errors;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Progress.Conditions;

namespace Halvorn.Fennic.Progress.Achievements.Platform;

/// <summary>The base for platforms whose game service is only asked to sign the player in, from a certain level on.</summary>
public abstract class AbstractMobilePlatformManager : InitializableService, IMobilePlatformManager
{
    private readonly IPlatformGameService platform;

    /// <summary>Both messages may come before its own phase.</summary>
    protected AbstractMobilePlatformManager(IMessageBus messageBus, IAchievementManager achievements, IPlatformGameService platform)
        : base(messageBus)
    {
        (this.platform, Mirrored) = (platform, new(achievements, OnAchievementProgress));
        messageBus.Subscribe<UserDataReceivedMessage>(message =>
        {
            // Later user data doesn't initialise a second time. A level equal to the minimum is
            // enough.
            if (SuccessfullyInitialized || message.UserData.CurrentLevel < Const.Get("mobile_achievements_min_level")) return;
            Say("Init");
            Init();
        });
        messageBus.Subscribe<AchievementsInitializedMessage>(_ =>
        {
            // Without Init, for instance below the minimum level, the player isn't asked to sign
            // in.
            if (!SuccessfullyInitialized) return;
            Say("Auth");
            Authenticate();
        });
    }

    public override int PriorityNum => 15;

    /// <summary>Like the sign-in, it outlasts a restart.</summary>
    public bool SuccessfullyInitialized { get; private set; }

    protected bool SignedIn { get; private set; }
    /// <summary>
    /// The name of the last status other than Success, and empty after a success.
    /// </summary>
    protected string LastError { get; private set; } = "";
    protected MirroredAchievements Mirrored { get; }

    public virtual void ForceAuthenticate()
    {
        // Does nothing before Init or once the player is signed in, so it may be called
        // repeatedly.
        if (SuccessfullyInitialized && !SignedIn) Authenticate();
    }

    public void ProgressResponseReceived(AchievementTask task)
    {
        // An error in the subclass is logged and doesn't reach the caller.
        try { ProgressResponseReceivedInternal(task); }
        catch (Exception error) { Say($"Progress failed: {error.Message}"); }
    }

    public virtual void ShowAchievementsUI()
    {
        ForceAuthenticate();
        if (SignedIn) platform.ShowAchievementsUI();
        else OnInvalidAuthentification();
    }

    protected abstract void ProgressResponseReceivedInternal(AchievementTask task);

    protected abstract void OnInvalidAuthentification();

    protected abstract void SyncPlatformProgress();

    /// <summary>
    /// An override has to call this, since the setter is private and all sign-ins started here wait
    /// for the flag.
    /// </summary>
    protected virtual void Init() => SuccessfullyInitialized = true;

    protected virtual void Authenticate()
    {
        // If the call itself throws, a warning is logged and SignedIn keeps its value; a refusal
        // comes as a status in OnSignedIn instead.
        try { platform.SignIn(interactive: true, OnSignedIn); }
        catch (Exception error)
        {
            ServiceLocator.GetService<ErrorLogger>().LogWarning(
                $"Error when trying to authenticate user on mobile platform:\n{error.Message}\n{error.StackTrace}", "Warning");
        }
    }

    protected virtual void OnAuthenticationSucess() { }

    /// <summary>
    /// Mirrored calls this for progress; by default it executes a command for the whole task,
    /// whichever condition has moved.
    /// </summary>
    protected virtual void OnAchievementProgress(AchievementTask task, ICondition condition) =>
        new ProgressMobilePlatformAchievementCommand(task).Execute();

    protected override void InitializeSelf() => IsInitializedSelf = true;

    protected override void DeInitializeSelf() => Mirrored.Release();

    private static void Say(string text) => Log.Info($"[Mobile Platform] {text}");

    private void OnSignedIn(SignInStatus status)
    {
        // A status other than Success still counts as signed in if the platform says that the
        // player is authenticated. SignedIn is then true while LastError holds the status.
        var success = status == SignInStatus.Success;
        (SignedIn, LastError) = (success || platform.Authenticated, success ? "" : $"{status}");
        Say($"Auth success: {success}");
        if (!SignedIn) return;

        // This hook runs before the fetch, so an override can't count on what this sign-in will
        // bring into Mirrored.
        OnAuthenticationSucess();
        Mirrored.Fetch(Say);
        SyncPlatformProgress();
    }
}
