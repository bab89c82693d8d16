/*
 * Fills the popup with three texts that differ only in the end of their key. Say builds that key
 * and passes the level along, so "desc" at level 3 looks up popup_guild_levelup_desc with "level"
 * as "3".
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Ui.Popups.Backend;

namespace Halvorn.Fennic.Social.Guilds.Members;

/// <summary>Celebrates a new level of the player's guild.</summary>
public class GuildLevelUpNotification : BackendNotification<GuildLevelUpNotificationData>
{
    public Text DescriptionText = null!, LevelText = null!;

    protected override void ProcessData(GuildLevelUpNotificationData data)
    {
        Frame.Title = Say("title");
        (DescriptionText.Content, LevelText.Content) = (Say("desc"), Say("text"));

        string Say(string what) => Loca.Get($"popup_guild_levelup_{what}", "level", $"{data.Level}");
    }
}
