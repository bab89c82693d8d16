/*
 * Adds NotDefaultInputMode to whatever AdditionalFlags holds, where the base class passes on
 * AdditionalFlags alone.
 */
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Progress.Tasks.Popups;

/// <summary>A challenge that is under way.</summary>
public sealed class ChallengeNotificationData(ITask task) : TaskNotificationData(task, "popup_challenge_title")
{
    public override PopupFlag DefaultPopupsFlags => PopupFlag.NotDefaultInputMode | AdditionalFlags;
}
