/*
 * Fills the menu of an animal and keeps its clocks going while it is open. Init reads once what it
 * takes as fixed, such as name, level and popularity. UpdateTimeAndHealth reads what runs on,
 * first from Init and then from OnUpdate, about once a second. Both read the data provider of the
 * entity, which Init must have fetched before.
 */
using System.Globalization;
using System.Numerics;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Animals.Behaviours;
using Halvorn.Fennic.Features.Animals.Growth;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Rules.Animals;
using Halvorn.Fennic.Ui.Kit.Amounts;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Animals;

/// <summary>The menu of an animal: who it is, and how long it will be content.</summary>
public class AnimalContextMenu : ParkObjectContextMenu
{
    public LevelBadge LevelBadge = null!;
    public Image GenderIcon = null!, EnclosureTypeIcon = null!;
    public SceneObject BoostedIcon = null!, BabyInfoRoot = null!, Health = null!;
    public ProgressBar HealthProgressbar = null!;
    public Text Popularity = null!, AdultTime = null!;

    /// <summary>The first three are its enclosure's. A patient has all six by itself.</summary>
    public Text FoodTime = null!, PlayTime = null!, CareTime = null!, MedicineTime = null!, WoundsTime = null!, PetTime = null!;

    private AnimalDataProvider animal = null!;
    private float untilRefresh;

    public override void Init()
    {
        base.Init();
        animal = Entity.GetModule<AnimalDataProvider>()!;
        // Only a walk along a path is broken off; whatever else it is doing goes on.
        if (Entity.GetModule<AgentModule>() is { CurrentJob: FollowPathJob } walker) walker.CancelCurrentJob();
        animal.PlaySound();

        Name.Content = animal.Product?.Translation ?? "";
        Icon.ShowIcon(animal.Product?.Skin);
        (LevelBadge.Level, LevelBadge.IsShiny, BoostedIcon.ActiveSelf) = (animal.Data.Level, animal.Data.IsShiny, animal.Data.IsBoosted);
        Popularity.Content = Entity.GetModule<AnimalGrowthModule>()!.Popularity.ToString(CultureInfo.CurrentCulture);
        GenderIcon.ShowIcon(animal.Data.Gender.GetBrownIcon());
        EnclosureTypeIcon.ShowIcon($"icon_category_{animal.Template.AllowedEnclosureType}".ToLowerInvariant());
        UpdateTimeAndHealth();
    }

    public void UpdateTimeAndHealth()
    {
        // Any refresh starts the second anew, even one called from outside, so the timed one does
        // not follow right behind it.
        untilRefresh = 1;
        var inHospital = BaseParkManager.InRehab;
        // Without an enclosure home is null, and outside the hospital the clocks for food, play
        // and care then show a dash.
        var (own, home) = (animal.Data.Needs, animal.Home?.DataProvider.Data);
        BabyInfoRoot.ActiveSelf = !animal.Data.IsAdult;
        Show(AdultTime, animal.Data.AdultTime);
        Show(FoodTime, inHospital ? own.FoodTime : home?.FoodTime);
        Show(PlayTime, inHospital ? own.PlayTime : home?.PlayTime);
        Show(CareTime, inHospital ? own.CareTime : home?.CareTime);
        Show(MedicineTime, own.MedicineTime);
        Show(WoundsTime, own.WoundsTime);
        Show(PetTime, own.PetTime);
        Health.ActiveSelf = inHospital;
        HealthProgressbar.UpdateCurrentAndMaxAmount(animal.Data.Health, Const.Get(Healing.TargetKey));
    }

    /// <summary>Where it has walked to, which need not be the middle of a cell.</summary>
    protected override Vector3 GetFocusWorldPos() => MiddleOfFigure ?? base.GetFocusWorldPos();

    protected override void OnUpdate(float seconds)
    {
        base.OnUpdate(seconds);
        // May run a little late, since it waits for the first update after the second is over.
        if ((untilRefresh -= seconds) <= 0) UpdateTimeAndHealth();
    }

    /// <summary>
    /// A time that has passed counts as due: 0 and -5 both give the text for now. 90 is written out
    /// as a time span, and no time at all gives a dash.
    /// </summary>
    private static void Show(Text text, EpochTime? time) => text.Content = time?.GetRemainingSeconds() switch
    {
        null => "–",
        <= 0 => Loca.Get("animal_need_now"),
        { } seconds => DateUtils.timeSpanString(seconds),
    };
}
