/*
 * Fills a window of five pages: page 0 counts what stands in the current park, and pages 1 to 4
 * list the rankings that Statistics keeps in its static lists. Init writes all numbers of the park
 * page once, enters the friend count into the friends ranking and then opens page 0. A click on a
 * tab leads through OnTabClicked to ChangeTabTo, which builds the rows of a ranking anew each
 * time. RankFriends needs the "friend_count" row that Statistics puts first in its list.
 */
using Halvorn.Core.Entities;
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Animals.Growth;
using Halvorn.Fennic.Features.Decorations;
using Halvorn.Fennic.Features.Enclosures.Decorations;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Progress.Achievements;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Progress.Tasks;
using Halvorn.Fennic.Progress.ZazLevels;
using Halvorn.Fennic.Rules.Friends;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Social.Friends;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Progress.Statistics;

/// <summary>Shows the park on screen in numbers, and on four more pages how the player compares to the others.</summary>
public class ZazStatisticsWindow : BaseWindow
{
    /// <summary>With so many friends nobody is ahead of him.</summary>
    private const int FriendsForTheCrown = 16;

    private const int HighLevel = 10;

    /// <summary>
    /// Holds the lists themselves, so a page shows what is in them when it is opened. The order
    /// must match the tabs, shifted by one for the park page.
    /// </summary>
    private static readonly (string Title, List<GetRankingStatisticsResult> Results)[] Rankings =
    [
        ("statistics_general_title", Statistics.GeneralStatistics), ("statistics_friends_title", Statistics.FriendStatistics),
        ("statistics_guild_title", Statistics.GuildStatistics), ("statistics_animals_title", Statistics.AnimalsStatistics),
    ];

    public Text WindowTitle = null!, ZazTitle = null!, EnclosureTitle = null!, DecorationTitle = null!, WindowTitleStatistics = null!;
    public Text ZazLevel = null!, UserLevel = null!, ExtensionCount = null!, AchievementProgress = null!;
    public Text Tasks = null!, ChallengeTasks = null!, EventTasks = null!;
    public Text Animals = null!, AnimalVariety = null!, Level10Animals = null!, BabiesCount = null!;
    public Text EnclosureDeco = null!, CleaningPlaces = null!, Playgrounds = null!, FeedingTroughs = null!, Shelters = null!;
    public Text Deco = null!, Fences = null!, Bushes = null!, Flowers = null!, Toilets = null!, Trees = null!, SpecialDeco = null!;
    public Text EventDeco = null!;
    public SceneObject MainPage = null!, StatisticPage = null!;
    public SwipeListConfig Config = null!;

    /// <summary>The first is for the park, the others for the rankings.</summary>
    public List<Tab> Tabs { get; } = [];

    private Instance Park => Services.GetService<IInstanceManager>().Current;

    [Operation]
    public void OnTabClicked(Tab tab) => ChangeTabTo(Tabs.IndexOf(tab));

    /// <summary>
    /// Page 0 only needs the park page switched on; page 2, for example, takes Rankings[1], the
    /// friends. The page must be an index into Tabs, so OnTabClicked may only pass a tab that is in
    /// the list.
    /// </summary>
    public void ChangeTabTo(int page)
    {
        (Tabs[page].On, MainPage.ActiveSelf, StatisticPage.ActiveSelf) = (true, page == 0, page != 0);
        if (page == 0) return;

        var (title, results) = Rankings[page - 1];
        WindowTitleStatistics.Content = Loca.Get(title);
        var statistics = Services.GetService<IStatistics>();
        Config.Show(
            results.Index(),
            (StatisticsEntry entry, (int Index, GetRankingStatisticsResult Of) row) =>
            {
                var (key, percent) = (row.Of.statistic_key, row.Of.percent);
                // The number of friends is no counter in IStatistics, so it comes from the row,
                // where RankFriends has put it. Other rows show the count of this moment beside a
                // percentage from the last login.
                var count = key == "friend_count" ? row.Of.user_value : statistics.GetRankedCount(key);
                entry.UpdateComponent(key, count, percent, crown: percent == 100, row.Index);
            },
            static entry => entry.Reset());
    }

    /// <summary>
    /// The friend count has to be entered before the player can open the friends page, since
    /// ChangeTabTo only reads it.
    /// </summary>
    protected override void Init()
    {
        base.Init();
        ShowPlayer();
        ShowTasks();
        ShowEnclosures();
        ShowDecorations();
        RankFriends();
        ChangeTabTo(0);
    }

    private void ShowPlayer()
    {
        var park = Park.ParkManager.ParkTemplate;
        (WindowTitle.Content, ZazTitle.Content) = (Heading("title"), Heading("zaz_title"));
        (EnclosureTitle.Content, DecorationTitle.Content) = (Heading("enc_title"), Heading("deco_title"));
        ZazLevel.Content = $"{Services.GetService<IZazLevelManager>().ZazLevel}";
        UserLevel.Content = $"{Services.GetService<IUserLevelProvider>().Level!.Level}";
        // The key is lower-cased as a whole, park id included. A park that was never extended has
        // no such counter and shows 0.
        ExtensionCount.Content =
            $"{Services.GetService<IStatistics>().GetStatValue($"{StatisticTypes.TYPE_PARK_EXTENDED}_{park.Id}".ToLowerInvariant())}";
        var achievements = Services.GetService<IAchievementManager>().AllActiveAchievements.Where(static task => !task.Template.GoogleOnly);
        // Adds up finished levels, not achievements: one with three finished levels and one with
        // none give 3.
        AchievementProgress.Content = $"{achievements.Sum(static task => task.FinishedLevels)}";

        string Heading(string key) => Loca.Get($"window_zaz_stats_{key}", "park", park.LocalizedName);
    }

    private void ShowTasks()
    {
        var tasks = Services.GetService<ITaskManager>();
        Tasks.Content = $"{Done(TaskType.Task)}/{tasks.TaskTemplates.Count(static template => template.TaskType == TaskType.Task)}";
        (ChallengeTasks.Content, EventTasks.Content) = ($"{Done(TaskType.Challenge)}", $"{Done(TaskType.Event)}");

        // Redeemed tasks that carry a daily template id are left out of all three numbers.
        int Done(TaskType type) => tasks.GetRedeemedTasks().Count(task => task.TaskType == type && task.DailyTaskTemplateId?.Value is null);
    }

    private void ShowEnclosures()
    {
        var animals = All<AnimalDataProvider>(GameEntityTypeZaz.ANIMALS);
        Animals.Content = StringUtils.FormatNumber(animals.Count);
        // Three animals of one template and one of another count as 4 animals but as a variety of
        // 2.
        AnimalVariety.Content = $"{animals.DistinctBy(static animal => animal.TemplateName).Count()}";
        Level10Animals.Content = $"{animals.Count(static animal => animal.Data.Level >= HighLevel)}";
        // An animal without a growth module does not match the pattern and so is not counted as a
        // baby.
        BabiesCount.Content = $"{animals.Count(static animal => animal.Owner.GetModule<AnimalGrowthModule>() is { IsBaby: true })}";
        EnclosureDeco.Content = StringUtils.FormatNumber(All<EnclosureDecoDataProvider>(GameEntityTypeZaz.ENCLOSURE_DECO).Count);

        var objects = All<EnclosureObjectDataProvider>(GameEntityTypeZaz.ENCLOSURE_OBJECTS);
        (CleaningPlaces.Content, FeedingTroughs.Content) = (Count(EnclosureObjectType.Drinking), Count(EnclosureObjectType.Feeding));
        (Playgrounds.Content, Shelters.Content) = (Count(EnclosureObjectType.Toy), Count(EnclosureObjectType.Lair));

        string Count(EnclosureObjectType type) => $"{objects.Count(thing => thing.Template.Type == type)}";
    }

    /// <summary>
    /// The total takes in decorations of every subtype, event ones too, so it can be more than the
    /// sum of the subtypes shown.
    /// </summary>
    private void ShowDecorations()
    {
        var decorations = All<DecorationDataProvider>(GameEntityTypeZaz.DECORATIONS);
        (Deco.Content, EventDeco.Content) = (StringUtils.FormatNumber(decorations.Count), Count(DecorationSubType.Event));
        (Flowers.Content, Bushes.Content) = (Count(DecorationSubType.Flower), Count(DecorationSubType.Bush));
        (Trees.Content, SpecialDeco.Content) = (Count(DecorationSubType.Tree), Count(DecorationSubType.Special));
        (Fences.Content, Toilets.Content) = (Count(DecorationSubType.Border), Count(DecorationSubType.Toilet));

        string Count(DecorationSubType type) =>
            StringUtils.FormatNumber(decorations.Count(thing => thing.Template.SubType == type));
    }

    private static void RankFriends()
    {
        var friends = ServiceLocator.GetService<IFriendsManager>().Friends.Count(static friend => friend.State == FriendState.Accepted);
        // Capped at 16 friends, so that 20 still give 100 and not 125. 4 friends give 25, and 15
        // give 93.75, rounded to 94; the crown, which needs 100, therefore takes at least 16.
        var percent = (int)MathF.Round(100f * Math.Min(friends, FriendsForTheCrown) / FriendsForTheCrown);
        // The row is replaced by a changed copy in the same place, which keeps it first in the
        // list for the next call.
        Statistics.FriendStatistics[0] = Statistics.FriendStatistics[0] with { user_value = friends, percent = percent };
    }

    /// <summary>
    /// Entities of the type that lack the module yield null, which OfType drops, so callers can use
    /// each element without a check. The result is a new list that they can count several times
    /// without asking the park again.
    /// </summary>
    private List<T> All<T>(GameEntityType type) where T : class =>
        [.. Park.EntityManager.GetEntitiesOfType(type).Select(static entity => entity.GetModule<T>()).OfType<T>()];
}
