/*
 * Follows the statistic of shared photos; a click asks for photo mode by message.
 */
using Halvorn.Fennic.Features.Photos;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Rules.Unlocking;

namespace Halvorn.Fennic.Progress.Conditions.Friends;

/// <summary>Counts the photos of the park that are shared.</summary>
public class PhotosSharedCondition : StatisticChangedCondition
{
    protected override string StatisticField => StatisticTypes.TYPE_PHOTOS_SHARED;
    protected override string IconName => "icon_take_screenshot";

    public override string GetTaskText() => Say("task_photos_shared_text");

    /// <summary>
    /// The message is published inside the action given to Enter, and carries this condition along.
    /// </summary>
    public override void OnClick() => Enter(UnlockableFeature.PhotoShare, () => Publish(new PhotoModeMessage(this)));
}
