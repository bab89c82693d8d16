/*
 * Moves the player's level object to the reached template, then runs the actions of each level
 * passed and queues a popup for it, and at last reports the level to tracking and publishes
 * LevelUp. UserLevelProvider starts it when the experience suffices for a higher level. Its
 * rewards may grant experience and so start another such command while this one still runs. What
 * the actions return is kept for the transfer data.
 */
using System.Globalization;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Json;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Integrations.Analytics;
using Halvorn.Fennic.Integrations.Attribution;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Social.Friends;
using Halvorn.Fennic.Social.Friends.Gifts;
using Halvorn.Fennic.Ui.Audio;
using Halvorn.Fennic.Ui.Popups;
using PublisherServices = Marvet.Services.Core.ServiceManager;

namespace Halvorn.Fennic.Progress.Levels;

/// <summary>Takes the player to a new level, with the rewards of all levels on the way.</summary>
public sealed class LevelUpCommand : AbstractCommand, IUnasked
{
    private readonly IUserLevelProvider levels;
    private readonly UserLevel level;
    private readonly VOLevelTemplate reached;
    /// <summary>
    /// One entry for each level entered, in rising order. Enter fills it, so the transfer data is
    /// complete only after ExecuteCommand.
    /// </summary>
    private readonly List<List<Dictionary<string, object?>>> actionParams = [];

    public LevelUpCommand(IUserLevelProvider levels, UserLevel level, VOLevelTemplate reached) =>
        (this.levels, this.level, this.reached, BatchCategory) = (levels, level, reached, BatchType.Instant);

    public override string CommandName => "levelUp";

    /// <summary>Friends celebrate with the player.</summary>
    public override void ActionDone(ExecutionBatchResult result)
    {
        if (result.Data?["friend_gifts"] is not { } gifts) return;
        if (!ServiceLocator.GetService<IUnlockManager>().IsFeatureUnlocked(UnlockableFeature.Friends)) return;
        foreach (var selection in gifts.Read<List<VOFriendGiftSelection>>()!)
            ServiceLocator.GetService<IFriendsManager>().Gifts.AddNewGiftSelection(selection);
    }

    protected override void ExecuteCommand()
    {
        // Read before SetCurrentLevel overwrites it, as the loop and the message both need the old
        // number.
        var before = level.Level;
        // First, for a reward may bring experience and with it the next level.
        level.SetCurrentLevel(reached);
        // From level 4 to 7 this enters 5, 6 and 7, so that no level's rewards are lost when much
        // experience comes at once. A number without a template is passed over.
        for (var number = before + 1; number <= reached.Level; number++)
            if (levels.GetLevelTemplateByLevel(number) is { } template) Enter(template);
        PublisherServices.GetService<ZodUrovurOrodera>().SendLevelUpWithStepGoalCheck(reached.Level);
        FirebaseTrackingManager.LogLevelup(reached.Level);
        // The level object is shared and may stand higher by now, if a reward has set off a
        // further level-up. The number is therefore taken from this command's own template.
        Bus.Publish(new LevelUp(this, level, before) { Reached = reached.Level });
        Sounds.PlaySound(Sounds.LEVEL_UP);
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        data.Add("level", reached.Level);
        data.Add("client_xp", level.Xp);
        data.Add("gift_selection_ids", Array.Empty<MongoId>());
        data.Add("action_params", actionParams);
    }

    private void Enter(VOLevelTemplate template)
    {
        actionParams.Add(template.Actions.ExecuteAll(new() { [GlobalActionParam.Level] = template.Level }));
        Bus.Show(new ShowPopupMessage(
            this, typeof(LevelUpNotification), [new(Loca.Get("alert_button_ok"), null)],
            new LevelUpNotificationData
            {
                NewLevel = template, Title = template.Level.ToString(CultureInfo.InvariantCulture),
                Username = ServiceLocator.GetService<IUserManager>().User.Username,
            }));
    }
}
