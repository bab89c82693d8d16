/*
 * Lets the player write an application to a guild, with the figures of his own zoo beside it.
 * ProcessData sets up texts, limits, an empty field and the figures for the guild in the data.
 * OnMessageTextChanged then measures the text, writes the counter and locks or unlocks the send
 * button. SendApplication closes the popup and asks again before the invite manager gets the
 * message.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Text;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Progress.Achievements;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Progress.ZazLevels;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Social.Guilds.Invites;

/// <summary>The player writes an application. Beside his words, the guild sees how far his zoo has come.</summary>
public class GuildApplicationNotification : AbstractNotification<GuildApplicationNotificationData>
{
    private const int HighLevel = 10;

    /// <summary>From so few characters on, those that are left are red.</summary>
    private const int Few = 50;

    public TextField MessageField = null!;
    public Text MaxCharacters = null!, Name = null!, WindowDescription = null!;
    public Text ExtensionCount = null!, Animals = null!, Level10Animals = null!, BabiesCount = null!;
    public Text ZazLevel = null!, UserLevel = null!, Achievements = null!;
    public Button SendButton = null!;

    private static int Least => (int)Const.Get("min_chars_guild_application");
    private static int Most => (int)Const.Get("max_chars_guild_application");

    [Operation]
    public void OnMessageTextChanged(string text)
    {
        // Trimmed, so that blanks at either end don't help to reach the minimum; the maximum below
        // counts them too.
        var missing = Least - text.Trim().Length;
        SendButton.Interactable = missing <= 0;
        // With limits of 20 and 300, 5 characters ask for 15 more, in red. 200 leave 100 in the
        // plain colour, and 260 leave 40, red again.
        var (key, amount) = missing > 0 ? ("guild_notification_application_characters_min", missing)
            : ("guild_notification_application_characters", Most - text.Length);
        var words = Loca.Get(key, "amount", $"{amount}");
        MaxCharacters.Content = missing > 0 || amount <= Few ? $"<color=#FF0000>{words}" : words;
    }

    /// <summary>Asks once more before it is on its way.</summary>
    [Operation]
    public void SendApplication()
    {
        // Both are taken before the popup closes, so the question and the later call don't depend
        // on it any more.
        var (guild, message) = (Data.Guild, MessageField.Value.Trim());
        Close();
        Bus.Ask(
            this, "guild_notification_application_send_confirm", "envelope_full",
            () => Services.GetService<IGuildManager>().GetInviteManager().CreateInvite($"{guild.Id}", message),
            "guild", Markup.Escape(guild.Name));
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        // Only the blanks in front go when typing ends; those behind are cut in SendApplication.
        MessageField.Ended += () => MessageField.Value = MessageField.Value.TrimStart();
    }

    protected override void ProcessData(GuildApplicationNotificationData data)
    {
        WindowDescription.Content = Loca.Get("guild_application_notification_description", "clubname", Markup.Escape(data.Guild.Name));
        MessageField.Limit = Most;
        MessageField.Hint = Loca.Get("guild_notification_application_input_placeholder", "minChars", $"{Least}", "maxChars", $"{Most}");
        MessageField.Set("");
        // Called directly, so that the counter and the locked button fit the empty field before
        // the player has typed anything.
        OnMessageTextChanged("");
        ShowPlayer();
        ShowPark(Services.GetService<IInstanceManager>().Own);
    }

    private void ShowPlayer()
    {
        Name.Content = Services.GetService<IUserManager>().User.Username;
        // Expects the player's level to be known by now.
        UserLevel.Content = $"{Services.GetService<IUserLevelProvider>().Level!.Level}";
        ZazLevel.Content = $"{Services.GetService<IZazLevelManager>().ZazLevel}";
        // GoogleOnly ones are left out of both sums, so the two numbers speak of the same tasks: 2
        // of 3 levels and 1 of 5 give "3/8".
        var achievements = Services.GetService<IAchievementManager>().AllActiveAchievements
            .Where(static task => !task.Template.GoogleOnly).ToList();
        Achievements.Content =
            $"{achievements.Sum(static task => task.FinishedLevels)}/{achievements.Sum(static task => task.GetMaxLevel())}";
    }

    private void ShowPark(Instance park)
    {
        // Each animal of the park must have an AnimalDataProvider, as its data is read without a
        // check.
        var animals = park.EntityManager.GetEntitiesOfType(GameEntityTypeZaz.ANIMALS)
            .Select(static animal => animal.GetModule<AnimalDataProvider>()!.Data).ToList();
        ExtensionCount.Content = $"{park.ParkManager.ParkData?.UnlockedExtensions?.Count ?? 0}";
        Animals.Content = $"{animals.Count}";
        // HighLevel itself counts: levels 9, 10 and 12 give 2.
        Level10Animals.Content = $"{animals.Count(static animal => animal.Level >= HighLevel)}";
        BabiesCount.Content = $"{animals.Count(static animal => animal.AdultTime is not null)}";
    }
}
