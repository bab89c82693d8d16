using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Progress.Levels;

/// <summary>The popup for a new level.</summary>
public sealed class LevelUpNotification : AbstractNotification<LevelUpNotificationData>
{
    protected override void ProcessData(LevelUpNotificationData data)
    {
        Frame.Title = Loca.Get(data.Preview ? "new_level_preview_text" : "new_level_text", "level", data.Title!);
        Content!.Content = data.Preview
            ? Loca.Get("new_level_preview_message", "xp", StringUtils.FormatNumber(data.MissingXP))
            : Loca.Get("new_level_message");
    }
}
