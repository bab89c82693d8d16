/*
 * Shows one guild from the search and opens its info popup by id. Setting Guild refreshes the view
 * at once. Without a guild, Base is switched off, the other widgets keep their old content and
 * ShowGuildInfo does nothing.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Social.Guilds.Search;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.Texts;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Social.Guilds.Invites;

/// <summary>A guild that the player has found.</summary>
public class GuildSuggestionViewModel : ViewModelBehavior
{
    public SceneObject Base = null!;
    public ScrollText Name = null!;
    public Text Level = null!, MemberInfo = null!;
    public Image Language = null!, Members = null!;

    /// <summary>Without one, nothing is shown.</summary>
    public GuildSuggestionResult? Guild
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    public virtual void Refresh()
    {
        Base.ActiveSelf = Guild is not null;
        if (Guild is not { } guild) return;

        Name.SetText(guild.Name, startScrolling: true);
        (Level.Content, MemberInfo.Content) = ($"{guild.CurrentLevel}", $"{guild.CurrentMembers}/{guild.MaxMembers}");
        // The code completes the icon's name in lower case, so "DE" gives icon_flag_de whatever
        // the culture of the device.
        Language.ShowIcon($"icon_flag_{guild.LanguageCode.ToLowerInvariant()}");
        // Order matters: a guild that isn't searching gets the blocked icon even when it is full.
        // Of those searching, 5/5 gets the limit icon and 2/5 the default one.
        Members.ShowIcon(
            !guild.Searching ? "icon_guild_application_blocked"
            : guild.CurrentMembers == guild.MaxMembers ? "icon_guild_member_limit" : "icon_donation_increase_max_members_default");
    }

    [Operation]
    public void ShowGuildInfo()
    {
        if (Guild is { } guild)
            Bus.Show(new ShowPopupMessage(this, typeof(GuildInfoNotification), [], new GuildInfoNotificationData { GuildId = guild.Id! }));
    }
}
