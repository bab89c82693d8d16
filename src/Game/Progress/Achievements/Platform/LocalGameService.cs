/*
 * Stands in for a platform's game service with the device's preferences as its storage.
 * ReportProgress writes one value per id, LoadAchievements reads them back for the templates that
 * have a GoogleId, and the window opened by ShowAchievementsUI lists them. Its answers come before
 * the call returns.
 */
using Halvorn.Core.Messages;
using Halvorn.Engine.Device;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Progress.Achievements.Platform;

/// <summary>The game service of a desktop, which has none: it keeps the percentages on this device and lists them in a window.</summary>
public sealed class LocalGameService(IMessageBus bus, IAchievementManager achievements) : IPlatformGameService
{
    public PlatformUser? User { get; private set; }

    private static Preferences Store => World.Current.System<Preferences>();

    /// <summary>
    /// Succeeds whether or not the player may be asked. User is set before the callback runs, so
    /// the callback already finds somebody signed in.
    /// </summary>
    public void SignIn(bool interactive, Action<SignInStatus> done)
    {
        User = new(Environment.UserName, "local");
        done(SignInStatus.Success);
    }

    public void LoadAchievements(Action<IReadOnlyList<PlatformAchievement>?> done) => done(
    [
        .. from template in achievements.AchievementTemplates
           where !string.IsNullOrEmpty(template.GoogleId)
           select new PlatformAchievement(template.GoogleId!, Store.Fraction(KeyOf(template.GoogleId!))),
    ]);

    /// <summary>
    /// Values outside the range are cut to its ends: 130 is stored as 100, and -5 as 0.
    /// </summary>
    public void ReportProgress(string id, double percent) => Store.Set(KeyOf(id), (float)Math.Clamp(percent, 0, 100));

    public void ShowAchievementsUI() => bus.Publish(new Navigate(this, typeof(PlatformAchievementsWindow)));

    private static string KeyOf(string id) => $"platform_achievement_{id}";
}
