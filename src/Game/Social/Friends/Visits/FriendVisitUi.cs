/*
 * Shows the overlay of a visit and lets the friend talk. A park switch sets Subject, whose setter
 * moves the progress handler from the old game to the new one and calls Refresh, which hides or
 * fills the overlay and starts the Talk routine. Talk speaks through Say, and Say starts a second
 * routine that hides the bubble again. Both routines are kept in fields so that Refresh can stop
 * them when the visit changes or ends.
 */
using System.Collections;
using System.Globalization;
using Halvorn.Core.Application;
using Halvorn.Engine.Animation;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Text;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Avatars;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Rendering;
using Halvorn.Fennic.Ui.Audio;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.Entities;
using Halvorn.Fennic.Ui.Loading;
using Halvorn.Fennic.Ui.Settings;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Social.Friends.Visits;

/// <summary>Lies over a friend's park: the friend says what there is to do and is glad of each job, and a button leads home.</summary>
public sealed class FriendVisitUi : ViewModelBehavior
{
    /// <summary>
    /// In seconds, and the waits add up: the greeting comes at 0, the tip at 10 and the hint at 30.
    /// A bubble lasts 8, so it is gone before the next one.
    /// </summary>
    private const double BubbleTime = 8, UntilTip = 10, UntilHint = 20;

    private IFriendsManager friends = null!;
    private Routine? talk, bubble;

    public SceneObject FriendParkUi = null!, FriendBubble = null!;
    public Text FriendText = null!, ZazTitle = null!;
    public UIGameEntityView AvatarView = null!;

    /// <summary>The visit that it accompanies; none in any other park.</summary>
    public IFriendsUiSubject? Subject
    {
        get;
        private set
        {
            // Taken off before the field changes, as the old game can't be reached afterwards.
            // Setting the same visit twice therefore still leaves one handler.
            field?.ActiveMinigame?.OnProgressChanged -= OnProgressChanged;
            field = value;
            field?.ActiveMinigame?.OnProgressChanged += OnProgressChanged;
            Refresh();
        }
    }

    [Operation]
    public void Leave()
    {
        var visit = Subject ?? throw new InvalidOperationException("The player visits nobody.");
        visit.GoBack();
        // Clears the overlay at once instead of waiting for the park switch.
        Subject = null;
    }

    /// <summary>How far the friend has come.</summary>
    [Operation]
    public void ShowStatistics()
    {
        // Without a visit there is nobody to report on, and no popup comes.
        if (Subject?.Friend is not { } friend) return;
        ShowPopup(
            Loca.Get("friend_statistics_text", new Dictionary<string, string>
            {
                ["user"] = Markup.Escape(friend.Name), ["level"] = Number(friend.Level), ["species"] = Number(friend.DistinctAnimals),
                ["achievements"] = Number(friend.UserAchievementCount),
            }),
            Loca.Get("friend_statistics_title"), Icons.FRIENDS);

        static string Number(int amount) => amount.ToString(CultureInfo.CurrentCulture);
    }

    protected override void registerServices()
    {
        base.registerServices();
        friends = Services.GetService<IFriendsManager>();
    }

    protected override void Init()
    {
        base.Init();
        // Subject is still null here, so this hides the overlay until a friend's park is entered.
        Refresh();
        ListenTo<ParkSwitchedMessage>(message =>
            Subject = message.New.Type == InstanceType.Friend ? friends.Visits.GetVisitingFriend() : null);
        // The game's sound and music wait until the loading screen is gone, and a park without a
        // game keeps its own music.
        ListenTo<LoadingScreenHiddenMessage>(_ =>
        {
            if (Subject?.ActiveMinigame is null) return;
            Sounds.PlaySound("game_start");
            Services.GetService<IMusicManager>().SetSoundLoop(SoundList.BG_MINIGAME);
        });
        // Setting null also takes the handler off the game and stops the routines.
        ListenTo<DeInitializeApplicationMessage>(_ => Subject = null);
    }

    private void Refresh()
    {
        StopRoutine(talk);
        StopRoutine(bubble);
        FriendParkUi.ActiveSelf = Subject is not null;
        // The routine that would have hidden the bubble has just been stopped, so it is hidden by
        // hand.
        FriendBubble.ActiveSelf = false;
        if (Subject is not { Friend: var friend }) return;
        AvatarView.GameEntity = AvatarFigures.Create(friend.Avatar);
        ZazTitle.Content = Loca.Get("zaz_name", "user", friend.Name);
        talk = StartRoutine(Talk(Subject));
    }

    /// <summary>
    /// Without a game the friend says nothing. The type in lower case is part of the text key, so a
    /// new type of game needs its own greeting and hint texts. With advisor hints turned off the
    /// greeting is the last word.
    /// </summary>
    private IEnumerator Talk(IFriendsUiSubject visit)
    {
        if (visit.ActiveMinigame is not { } game) yield break;
        var type = $"{game.Type}".ToLowerInvariant();
        Say($"friend_text_minigame_{type}");
        if (Services.GetService<ISettingsManager>().Settings.HideAdvisorHints) yield break;
        yield return Wait.Seconds(UntilTip);
        Say("friend_text_minigame_tip");
        yield return Wait.Seconds(UntilHint);
        // JobsDone is read after both waits: who has done no job by then gets the hint for this
        // type of game, others hear the tip once more.
        Say(game.JobsDone == 0 ? $"friend_text_minigame_hint_{type}" : "friend_text_minigame_tip");
    }

    private void Say(string key)
    {
        // A hiding routine left from the last text would otherwise cut the new one short.
        StopRoutine(bubble);
        FriendText.Content = Loca.Get(key);
        FriendBubble.ActiveSelf = true;
        bubble = StartRoutine(HideBubble());
    }

    private IEnumerator HideBubble()
    {
        yield return Wait.Seconds(BubbleTime);
        FriendBubble.ActiveSelf = false;
    }

    private void OnProgressChanged(bool finished)
    {
        // There is nothing left to be found.
        if (finished) StopRoutine(talk);
        // The friend cheers once for each report of progress. If the figure or one of its parts
        // isn't there, the cheer is left out.
        if (AvatarView.GameEntity?.Renderer is not MeshRenderModule { TemplateInstance: { } figure }) return;
        if (figure.Find<Figure>()?.Repertoire is { } repertoire) figure.Find<Animator>()?.Play(repertoire["happy"], rounds: 1);
    }
}
