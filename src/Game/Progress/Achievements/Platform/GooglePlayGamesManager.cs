/*
 * Keeps the percentages at a platform's game service in step with the player's achievements. User
 * data starts a silent sign-in, and TryToFetch waits until that sign-in and the achievements
 * message have both arrived, in either order. It then fills the mirrored lists and compares them
 * once with what the platform has. After that, a step of a followed task goes to the server by a
 * command, and the server's good answer comes back through ProgressResponseReceived, which
 * compares again. The flag signedIn guards what is reported.
 */
using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Engine.Logging;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Progress.Achievements.Platform;

/// <summary>Signs the player in to the platform's game service, and keeps its percentages up with his achievements.</summary>
public class GooglePlayGamesManager : InitializableService, IMobilePlatformManager
{
    private const double Complete = 100;

    private readonly IPlatformGameService platform;
    private readonly MirroredAchievements mirrored;
    private bool signedIn, achievementsInitialized;

    /// <summary>Both messages may come before its own phase.</summary>
    public GooglePlayGamesManager(IMessageBus messageBus, IAchievementManager achievements, IPlatformGameService platform)
        : base(messageBus)
    {
        this.platform = platform;
        // Which condition has moved is ignored, as CheckProgression sums up all conditions of the
        // task anyway.
        mirrored = new(achievements, static (task, _) => new ProgressMobilePlatformAchievementCommand(task).Execute());
        messageBus.Subscribe<UserDataReceivedMessage>(message => SetUp(message.UserData));
        messageBus.Subscribe<AchievementsInitializedMessage>(_ =>
        {
            achievementsInitialized = true;
            TryToFetch();
        });
    }

    public override int PriorityNum => 15;
    public bool SuccessfullyInitialized { get; private set; }

    public void ForceAuthenticate() => SignInByHand();

    /// <summary>
    /// Loads the platform's list anew for each answer, because the comparison needs the percentage
    /// that stands there now.
    /// </summary>
    public void ProgressResponseReceived(AchievementTask task) => ForEachOfThePlatform(known => CheckProgression(known, task));

    public void ShowAchievementsUI()
    {
        if (signedIn) platform.ShowAchievementsUI();
        else SignInByHand(platform.ShowAchievementsUI, () => Bus.Show(new ShowTextMessage(
            this, Loca.Get("window_premium_shop_failure_google_play"), "Google Play Games Services", Icons.ATTENTION)));
    }

    /// <summary>
    /// Doesn't wait for the sign-in, whose answer may come much later.
    /// </summary>
    protected override void InitializeSelf() => IsInitializedSelf = true;

    protected override void DeInitializeSelf()
    {
        // This empties the lists as well as unsubscribing, so that TryToFetch passes its count
        // check after the next set-up.
        mirrored.Release();
        (SuccessfullyInitialized, signedIn, achievementsInitialized) = (false, false, false);
    }

    private static void Say(string text) => Log.Info($"GPGSv2 {text}");

    private void SetUp(GetUserResponse user)
    {
        // Set before the sign-in has ended: it says only that the feature is unlocked and that the
        // player doesn't skip the automatic login.
        SuccessfullyInitialized = user.UnlockedObjects.Contains(UnlockableFeature.Achievements) && !user.Settings.SkipAutoGpgsLogin;
        if (!SuccessfullyInitialized) Say("Skipped Init");
        else platform.SignIn(interactive: false, status =>
        {
            Say($"automatic sign in ended with status: {status}");
            // A cancelled silent attempt is followed by one that may ask the player. An internal
            // error is only logged.
            if (status == SignInStatus.Canceled) SignInByHand(TryToFetch);
            else if (TakeNoteOf(status)) TryToFetch();
        });
    }

    private void SignInByHand(Action? onSuccess = null, Action? onFailure = null) => platform.SignIn(interactive: true, status =>
    {
        if (status != SignInStatus.Success) Log.Warning($"GPGSv2 manually sign in failed with status: {status}");
        (TakeNoteOf(status) ? onSuccess : onFailure)?.Invoke();
    });

    /// <returns>Whether he is signed in.</returns>
    private bool TakeNoteOf(SignInStatus status)
    {
        // Each attempt overwrites the flag, so a later failure also takes back an earlier success.
        signedIn = status == SignInStatus.Success;
        if (signedIn) Say("successfully authentificated");
        else Log.Warning("GPGSv2 failed to authentificate");
        return signedIn;
    }

    private void TryToFetch()
    {
        // Whichever of the two events comes last gets through. Lists that are already filled stop
        // a second fetch: 2 active and 1 finished make 3, which is above 0.
        if (!achievementsInitialized || !signedIn || mirrored.Active.Count + mirrored.Finished.Count > 0) return;
        mirrored.Fetch(Say);
        ForEachOfThePlatform(known =>
        {
            foreach (var task in mirrored.Active) CheckProgression(known, task);
            // The finished ones are templates without a task to measure, so they count as
            // complete; those that the platform already has at 100 are not sent again.
            if (known.PercentCompleted != Complete && mirrored.Finished.Any(template => template.GoogleId == known.Id))
                Report(known.Id, Complete);
        });
    }

    private void ForEachOfThePlatform(Action<PlatformAchievement> check) => platform.LoadAchievements(all =>
    {
        // Null and an empty list both end here with a log line, and the loop below then runs zero
        // times.
        if (all is null or []) Say("No achievements returned");
        foreach (var known in all ?? []) check(known);
    });

    /// <summary>What the platform shows never falls.</summary>
    private void CheckProgression(PlatformAchievement known, AchievementTask task)
    {
        if (known.Id != task.Template.GoogleId) return;

        var (done, target) = (task.GetConditions().Sum(static part => part.Progress), task.GetConditions().Sum(static part => part.Target));
        // Conditions at 3 of 10 and 2 of 30 give 5 of 40, hence 12.5 percent. A target sum of 0
        // gives 0 instead of a division by zero.
        var percent = target == 0 ? 0 : (float)done / target * 100;
        // Being fulfilled outweighs the sum. Otherwise only a rise is sent: at 40 on the platform,
        // 25 is dropped and 55 is reported.
        if (task.Fulfilled) Report(known.Id, Complete);
        else if (known.PercentCompleted < percent) Report(known.Id, percent);
    }

    private void Report(string id, double percent)
    {
        // Checked here because the list may arrive after DeInitializeSelf has cleared the flag.
        if (signedIn && id != "") platform.ReportProgress(id, percent);
    }
}
