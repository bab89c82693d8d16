/*
 * Leaves both progress hooks of its base class empty, so a server answer or a sync that reaches
 * them sends nothing to the platform. Its one visible act is a popup when authentication is
 * invalid.
 */
using Halvorn.Core.Messages;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Progress.Achievements.Platform;

/// <summary>For a platform that is told no percentages by the game.</summary>
public class IosGameCenterManager(IMessageBus messageBus, IAchievementManager achievements, IPlatformGameService platform)
    : AbstractMobilePlatformManager(messageBus, achievements, platform)
{
    protected override void ProgressResponseReceivedInternal(AchievementTask task) { }

    protected override void SyncPlatformProgress() { }

    /// <summary>
    /// LastError stands in brackets on its own line below the translated text, so the player can
    /// read or pass on the cause.
    /// </summary>
    protected override void OnInvalidAuthentification() => Bus.Show(new ShowTextMessage(
        this, $"{Loca.Get("popup_game_center_invalid_authentification")}\n({LastError})",
        Loca.Get("popup_game_center_invalid_authentification_title"), ""));
}
