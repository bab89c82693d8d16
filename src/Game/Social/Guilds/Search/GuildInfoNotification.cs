/*
 * Asks the server for one guild by its id and shows a waiting sign until the answer comes as a
 * message. The answer fills the texts and decides whether the player may apply; applying closes
 * this popup and opens the one for applications with the same guild.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Social.Guilds.Emblems;
using Halvorn.Fennic.Social.Guilds.Invites;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Social.Guilds.Search;

/// <summary>Tells of a guild whatever everybody may know, and lets the player apply.</summary>
public sealed class GuildInfoNotification : AbstractNotification<GuildInfoNotificationData>
{
    private IGuildInviteManager inviteManager = null!;
    /// <summary>
    /// Null until the answer for guildId has come.
    /// </summary>
    private GuildInfoResult? guild;
    private string guildId = "";

    public Text Guildname = null!, LanguageCode = null!, Level = null!, Members = null!, Leadername = null!;
    public Text ParticipatedContests = null!, Description = null!;
    public Image LanguageIcon = null!;
    public EmblemViewModel Emblem = null!;

    /// <summary>Holds the emblem; without one the popup is narrower.</summary>
    public SceneObject LongBg = null!;

    public SceneObject SendInviteButton = null!, WaitingForServer = null!, Infos = null!;

    [Operation]
    public void ApplyForGuild()
    {
        // The button for this is hidden until Show has run, so guild is set by the time it can be
        // pressed.
        Close();
        Bus.Show(new ShowPopupMessage(
            this, typeof(GuildApplicationNotification), [], new GuildApplicationNotificationData { Guild = guild! }));
    }

    protected override void registerServices()
    {
        base.registerServices();
        inviteManager = Services.GetService<IGuildManager>().GetInviteManager();
    }

    /// <summary>
    /// Has to run before Init, which asks for the guild with this id.
    /// </summary>
    protected override void ProcessData(GuildInfoNotificationData data) => guildId = data.GuildId;

    protected override void Init()
    {
        base.Init();
        (WaitingForServer.ActiveSelf, Infos.ActiveSelf, SendInviteButton.ActiveSelf) = (true, false, false);
        // Listening begins before the request, so that no answer is missed.
        ListenTo<GuildInfoReceivedMessage>(message =>
        {
            // Answers for other guilds reach this listener too; without the comparison, they would
            // replace the guild that is shown here.
            if (message.Info.Id == guildId) Show(guild = message.Info);
        });
        inviteManager.GetGuildInfo(guildId);
    }

    private void Show(GuildInfoResult guild)
    {
        (WaitingForServer.ActiveSelf, Infos.ActiveSelf) = (false, true);
        // Three things are needed to apply: the guild looks for members, the player may send
        // another application, and none of his applications to this guild is pending in the list.
        SendInviteButton.ActiveSelf = guild.Searching && inviteManager.NewInviteAllowed
            && !inviteManager.ApplicantInvites.Exists(invite => invite.Data.GuildId == guild.Id);
        Guildname.Content = guild.Name;
        (LanguageCode.Content, LanguageIcon.Sprite) = (guild.LanguageCode, IconUtils.GetFlagForLanguage(guild.LanguageCode));
        (Level.Content, Members.Content) = ($"{guild.CurrentLevel}", $"{guild.CurrentMembers}/{guild.MaxMembers}");
        (Leadername.Content, ParticipatedContests.Content) = (guild.LeadName ?? "", $"{guild.ParticipatedContests}");
        // A description that is null or empty gives way to a translated sentence, so the field
        // isn't left blank.
        Description.Content = string.IsNullOrEmpty(guild.Description) ? Loca.Get("guild_info_description_no_description") : guild.Description;
        LongBg.ActiveSelf = guild.Emblem is not null;
        Emblem.Emblem = guild.Emblem;
    }
}
