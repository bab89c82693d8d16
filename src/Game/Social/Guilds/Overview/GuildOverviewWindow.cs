/*
 * Shows the player's guild and lets those whose role permits it edit its description and language.
 * Init draws the guild, switches between the editing and reading widgets, then fills the inputs
 * and works out the save button. Edits stay in the widgets until SaveGuildData has been confirmed
 * and handed them to the guild manager. When the guild or its emblem changes, the display is
 * redrawn and the button worked out again, but the inputs are left alone.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Social.Guilds.Emblems;
using Halvorn.Fennic.Ui.Kit.Texts;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Social.Guilds.Overview;

/// <summary>The home of the player's guild. Its lead says here what it is like.</summary>
public sealed class GuildOverviewWindow : GuildBaseWindow
{
    /// <summary>With so few characters left, their number is red.</summary>
    private const int Few = 50;

    private IGuildManager guildManager = null!;

    public ScrollText Guildname = null!;
    public Text GuildLevel = null!, GuildMemberCount = null!, GuildParticipatedContests = null!, MaxCharacters = null!;
    public GuildLevelBarViewModel LevelBar = null!;
    public EmblemViewModel Emblem = null!;

    /// <summary>What the lead writes in, and what all others read.</summary>
    public TextField GuildDescription = null!;
    public Text DescriptionText = null!;
    public SceneObject DescriptionInfoContainer = null!;

    public Button SaveChangesButton = null!;
    public Dropdown LanguageDropdown = null!;
    public SceneObject LanguageInfoContainer = null!;
    public Text LanguageCode = null!;
    public Image LanguageIcon = null!;

    /// <summary>
    /// Needs a guild to be present; OnGuildReceived therefore checks for one before it uses this.
    /// </summary>
    private IGuild Guild => guildManager.Guild!;
    private string ChosenLanguage => LanguageDropdown.ChosenLanguage();

    /// <summary>What the lead has written, or the language that he has chosen, is not what the server has.</summary>
    private bool Changed => GuildDescription.Value.Trim() != (Guild.Description ?? "") || ChosenLanguage != Guild.LanguageCode;

    [Operation]
    public void OnTextChanged()
    {
        // With a limit of 500 and 460 characters written, 40 are left and the text turns red.
        // Exactly 50 left is still red, 51 is not.
        var left = GuildDescription.Limit - GuildDescription.Value.Length;
        var words = Loca.Get("guild_notification_application_characters", "amount", $"{left}");
        MaxCharacters.Content = left <= Few ? $"<color=#FF0000>{words}" : words;
        // The button depends on text and language together, so both kinds of change end in the
        // same check.
        OnLanguageChanged();
    }

    /// <summary>
    /// Spaces around the text do not count as a change, and a missing description equals an empty
    /// one: "Hi " against a stored "Hi" leaves the button off.
    /// </summary>
    [Operation]
    public void OnLanguageChanged() => SaveChangesButton.Interactable = Changed;

    [Operation]
    public void SaveGuildData() => Bus.Show(new ShowTextMessageYesNo(
        this, Loca.Get("guild_popup_change_desc_and_lang_text"), Loca.Get("guild_popup_change_desc_and_lang_title"), Icons.ATTENTION, _ =>
        {
            // Turned off at once against a second save; OnGuildReceived works it out again when
            // the guild arrives.
            SaveChangesButton.Interactable = false;
            guildManager.SetDescriptionAndLanguage(GuildDescription.Value, ChosenLanguage);
        }));

    [Operation]
    public void OnShowGuildHistoryClicked() => guildManager.ShowHistoryWindow();

    [Operation]
    public void OnShowDonationHistoryClicked() => guildManager.GetDonationManager().ShowHistoryWindow();

    protected override void registerServices()
    {
        base.registerServices();
        guildManager = Services.GetService<IGuildManager>();
    }

    protected override void Init()
    {
        base.Init();
        ListenTo<GuildReceivedMessage>(_ => OnGuildReceived());
        ListenTo<GuildEmblemChangedMessage>(_ => OnGuildReceived());
        ShowGuild();
        // Without an entry of his own the player counts as a reader and gets the plain texts.
        var lead = guildManager.UserMember?.Role.May(GuildDeed.Describe) == true;
        foreach (var forLead in (ReadOnlySpan<SceneObject>)
            [GuildDescription.Object, SaveChangesButton.Object, MaxCharacters.Object, LanguageDropdown.Object])
            forLead.ActiveSelf = lead;
        (DescriptionInfoContainer.ActiveSelf, LanguageInfoContainer.ActiveSelf) = (!lead, !lead);

        // The limit must be set before OnTextChanged runs below, because the count of remaining
        // characters is taken from it.
        var limit = (int)Services.GetService<IGameConstants>().GetNumber("max_chars_guild_description");
        GuildDescription.Limit = limit;
        GuildDescription.Hint = Loca.Get("window_guild_overview_description_placeholder_text", "maxChars", $"{limit}");
        // An empty field also says that there is no description yet, in front of the hint about
        // the limit.
        if (string.IsNullOrEmpty(Guild.Description))
            GuildDescription.Hint = $"{Loca.Get("guild_info_description_no_description")} {GuildDescription.Hint}";
        // Text and language start out as the server has them, so that the check at the end finds
        // nothing to save.
        GuildDescription.Set(Guild.Description ?? "");
        LanguageDropdown.OfferLanguages(Guild.LanguageCode);
        OnTextChanged();
    }

    /// <summary>What the lead is just writing stays; the answer to what he has saved says whether there is something to save again.</summary>
    private void OnGuildReceived()
    {
        // The message can also come when the player no longer has a guild, and ShowGuild could not
        // draw one then.
        if (guildManager.Guild is null) return;
        ShowGuild();
        OnLanguageChanged();
    }

    private void ShowGuild()
    {
        Emblem.Emblem = guildManager.GetEmblemManager().Emblem;
        Guildname.SetText(Guild.Name, startScrolling: true);
        GuildLevel.Content = $"{Guild.CurrentLevel}";
        // At the highest level there is no next template; the null makes the bar full and its
        // tooltip say so.
        LevelBar.SetData(Guild, guildManager.GetLevelTemplateByLevel(Guild.CurrentLevel + 1));
        GuildMemberCount.Content = $"{Guild.Members.Count()}/{Guild.MaxMembers}";
        GuildParticipatedContests.Content = $"{Guild.ParticipatedContests}";
        // Null and empty descriptions both give way to the standard text.
        DescriptionText.Content =
            Guild.Description is { Length: > 0 } description ? description : Loca.Get("guild_info_description_no_description");
        LanguageCode.Content = Guild.LanguageCode;
        LanguageIcon.Sprite = IconUtils.GetFlagForLanguage(Guild.LanguageCode);
    }
}
