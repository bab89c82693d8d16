/*
 * Draws a reward as collected, ready or locked, and claims it on a click if it is ready. SetData
 * keeps the record and derives the whole look of the cell from it. CollectReward reads the kept
 * record, and after a claim it passes a changed copy back to SetData, so the cell changes without
 * waiting for a refresh of the window.
 */
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Rules.SeasonPass;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.Places;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Progress.SeasonPass.Track;

/// <summary>The cell of a reward of the season. A click takes it, or tells why it can't be taken.</summary>
public sealed class SeasonPassRewardViewModel : ViewModelBehavior
{
    private const float Faded = 0.45f, ReadyRim = 4;

    private SeasonPassRewardData? data;

    public Panel Border = null!;
    public ActionViewModel Reward = null!;
    public SceneObject Lock = null!, CheckMark = null!, ClaimAnimation = null!;

    /// <summary>
    /// The pattern fails on null too, so a cell without data isn't ready.
    /// </summary>
    private bool IsReady => data is { Unlocked: true, HasPass: true, Collected: false };

    public void SetData(SeasonPassRewardData reward)
    {
        data = reward;
        Reward.Action = new[] { reward.RewardAction }.AsRewards().FirstOrDefault();
        // While the reward isn't collected, either the lock or the claim animation shows, never
        // both. A reached level without the pass keeps the lock.
        Lock.ActiveSelf = !reward.Collected && !(reward.Unlocked && reward.HasPass);
        (CheckMark.ActiveSelf, ClaimAnimation.ActiveSelf) = (reward.Collected, IsReady);
        Reward.Icon.Alpha = reward.Collected ? Faded : 1;
        var tone = ToneOf(reward.Type);
        Reward.Amount?.Colour = tone.Text;
        Border.Style = !IsReady ? Theme.Panels.Card with { Tone = tone }
            : Theme.Panels.Card with { Tone = tone with { Rim = Theme.Colours.Orange }, Rim = ReadyRim };
    }

    [Operation]
    public void CollectReward()
    {
        // A collected reward ignores clicks, so a second click after a claim does nothing.
        if (data is not { Collected: false } reward) return;
        if (IsReady)
        {
            new ClaimSeasonPassRewardCommand(reward, WorldGUIUtils.Element2UIPosition(Reward.Icon)).Execute();
            SetData(reward with { Collected = true });
        }
        else
        {
            // The missing pass is named first: without it the player reads that the row isn't
            // bought, even if the level isn't reached either.
            var reason = reward.HasPass ? "season_pass_reward_locked_description" : "season_pass_reward_not_bought_description";
            ShowPopup(Loca.Get(reason), Loca.Get("season_pass_reward_locked_title"), Icons.XP_SEASON_PASS);
        }
    }

    private static Tone ToneOf(SeasonPassType tier) => tier switch
    {
        SeasonPassType.Premium => Theme.Tones.Purple,
        SeasonPassType.Vip => Theme.Tones.Orange,
        _ => Theme.Tones.Paper,
    };
}
