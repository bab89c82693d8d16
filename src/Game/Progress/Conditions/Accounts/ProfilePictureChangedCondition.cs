using Halvorn.Fennic.Ui.Settings;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Progress.Conditions.Accounts;

/// <summary>Counts how often the player has been in his profile. He may keep the picture that he has.</summary>
public class ProfilePictureChangedCondition : VOTaskCondition
{
    protected override string IconName => "icon_category_hair";

    public override string GetTaskText() => Say("task_change_profile_picture_text");

    public override string GetTooltip() => Say("tt_task_change_profile_picture");

    public override void OnClick() => Publish(new Navigate(this, typeof(ProfileWindow)) { Animate = false });

    protected override void Init() => ListenTo<WindowClosedMessage>(message =>
    {
        if (message.WindowType == typeof(ProfileWindow)) AddProgress(1);
    });

    protected override long CalcProgress() => 0;
}
