/*
 * Shows one contest with either a button to enter it or one to dismiss the popup, depending on
 * ParticipateEnabled in its data. Entering goes through the contest manager, which reports the
 * outcome in a message of its own, so the popup closes without waiting for the answer.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Social.Guilds.Contests;

/// <summary>Tells what a contest is about, and signs the guild up or says why that can't be.</summary>
public sealed class GuildContestParticipationInfoNotification : AbstractNotification<GuildContestParticipationInfoNotificationData>
{
    public Image Character = null!;
    public Text Description = null!, ParticipationInfoText = null!;
    public SceneObject ParticipateButton = null!, OkButton = null!;

    [Operation]
    public void Participate()
    {
        Services.GetService<IGuildManager>().GetContestManager().ParticipateInContest($"{Data.Contest.Id}");
        Close();
    }

    [Operation]
    public void ShowGlobalRanking()
    {
        ContestPopups.ShowGlobalRanking(Bus, Data.Contest);
        Close();
    }

    protected override void ProcessData(GuildContestParticipationInfoNotificationData data)
    {
        (ParticipateButton.ActiveSelf, OkButton.ActiveSelf) = (data.ParticipateEnabled, !data.ParticipateEnabled);
        // The buttons are already set here, so they are right for other kinds of contest too,
        // whose texts are left as they are.
        if (data.Contest is not AnimalContest contest) return;
        Character.ShowIcon(contest.Provider);
        Description.Content = Loca.Get($"{contest.TemplateId}_contest_description", "product", contest.Product.Translation);
        // The order counts: a guild that is already in a contest gets that reason, and the missing
        // right is named just when neither of the others fits.
        ParticipationInfoText.Content = Loca.Get(
            data.ParticipateEnabled ? "popup_guild_contest_participation_text"
            : data.ActiveContest is not null ? "contest_already_participating_text" : "contest_participate_blocked_for_members");
    }
}
