/*
 * Holds the level templates and the logged-in player's level, and is the place where experience
 * turns into levels. Each user record makes a new level object, and each grant adds to it; both
 * end in Tell, which runs a LevelUpCommand if the experience reaches further and then publishes
 * XpChanged. Templates must have come before the first user record. It also provides the texts for
 * level entries in the player's log.
 */
using System.Numerics;
using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Fennic.App.Templates;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Progress.SystemLog;
using Halvorn.Fennic.Rendering.Effects;
using Halvorn.Fennic.Ui.Hud;
using Halvorn.Fennic.Ui.Kit.Places;
using Halvorn.Fennic.Ui.Sprites;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.Progress.Levels;

/// <inheritdoc cref="IUserLevelProvider"/>
public sealed class UserLevelProvider : InitializableService, IUserLevelProvider, ITemplateRequester, IEntryDataProvider
{
    private List<VOLevelTemplate> templates = [];
    private UserLevel? level;

    public UserLevelProvider(IMessageBus messageBus, ISystemlog systemlog) : base(messageBus) => systemlog.RegisterEntryDataProvider(this);

    public override int PriorityNum => 2;

    public ILevel? Level => level;

    public ITemplateRequest GetRequest() => new TemplateRequest<List<VOLevelTemplate>>((set, _) => templates = set, "user", "getLevels");

    public void GrantXp(long xp)
    {
        // Before a login there is nobody to count for, and the experience is dropped.
        if (level is null) return;
        level.Xp += xp;
        Tell(level);
    }

    public void GrantXp(long xp, Vector3 worldPos, bool visualize = true, bool onlyVisualize = false)
    {
        if (!visualize)
        {
            GrantXp(xp);
            return;
        }
        var from = WorldGUIUtils.World2UIPosition(worldPos, "UI_Ingame");
        // The cast to int touches only what the effect is given; the callback counts the full
        // value.
        var flight = new CollectEffect(IconUtils.GetIcon("icon_level"), from, LevelBar.XP_DROP_LOCATION, (int)xp, false, "XPSparcleEffect");
        // OnUser makes a new object for each record, and DeInitializeSelf clears it, so comparing
        // references on arrival tells whether it is still the same run.
        var earner = level;
        flight.SetOnDoneCallback(() =>
        {
            // If another run has begun meanwhile, the player's record holds it already.
            if (!onlyVisualize && earner == level) GrantXp(xp);
        });
        Bus.Publish(new EffectMessage(this, flight));
    }

    /// <summary>
    /// If levels 1 to 3 need 0, 100 and 250, then 180 gives level 2. The order of the list doesn't
    /// matter. The result is null if even the lowest level needs more.
    /// </summary>
    public VOLevelTemplate? GetLevelTemplateByXp(long xp) =>
        templates.Where(template => template.NeededXp <= xp).MaxBy(static template => template.Level);

    public VOLevelTemplate? GetLevelTemplateByLevel(int level) => templates.Find(template => template.Level == level);

    string IEntryDataProvider.Category => "level_up";

    string[] IEntryDataProvider.SubTypes => [];

    string? IEntryDataProvider.GetSubType(JToken data) => null;

    IEntryData IEntryDataProvider.GetEntryData(JToken data) => new LevelUpEntryData((int)data["level"]!);

    string IEntryDataProvider.GetEntryDataMessage(IEntry entry) =>
        Loca.Get("log_level_reached", "level", $"{entry.GetData<LevelUpEntryData>().Level}");

    protected override void InitializeSelf()
    {
        AddSubscribtionForCleanup(Bus.Subscribe<UserDataReceivedMessage>(OnUser));
        IsInitializedSelf = true;
    }

    protected override void DeInitializeSelf() => level = null;

    private void OnUser(UserDataReceivedMessage message)
    {
        var user = message.UserData;
        // The recorded level number goes first, then what the experience reaches, then the first
        // template. An empty list would fail here.
        var template = GetLevelTemplateByLevel(user.CurrentLevel) ?? GetLevelTemplateByXp(user.CurrentXp) ?? templates[0];
        level = new(this, template, user.CurrentXp);
        Tell(level);
    }

    /// <summary>A new level comes first, so that whoever hears of the experience knows it.</summary>
    private void Tell(UserLevel level)
    {
        // The level only rises, even if the experience would suit a lower one. Rewards may call
        // GrantXp and so come back here before Execute returns; as the command sets the level
        // first, the inner call starts from the new level and doesn't repeat the old one.
        if (GetLevelTemplateByXp(level.Xp) is { } reached && reached.Level > level.Level)
            new LevelUpCommand(this, level, reached).Execute();
        Bus.Publish(new XpChanged(this, level));
    }
}
