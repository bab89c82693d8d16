/*
 * Fills the panel for the chosen friend from a single IFriend. Setting Friend drives it: a friend
 * with another id leads through ShowInfos back to his profile, while the same id only redraws what
 * is open. Refresh decides which of profile, conversation and the note for no friend is active,
 * and lets UpdateFriendInfos write the texts only when the profile is showing. Init runs
 * ShowInfos, so the panel has a proper state before anyone is chosen.
 */
using System.Globalization;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Avatars;
using Halvorn.Fennic.Guidance.Hints;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Progress.Achievements;
using Halvorn.Fennic.Rules.Friends;
using Halvorn.Fennic.Social.Friends.Messages;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.Entities;

namespace Halvorn.Fennic.Social.Friends.Views;

/// <summary>The friend who is chosen: his profile, or what he and the player have written.</summary>
public sealed class FriendDetails : ViewModelBehavior
{
    private IAchievementManager achievements = null!;

    public Text Name = null!;
    public UIGameEntityView AvatarView = null!;
    public HintViewModel Hint = null!;
    public Text ExtensionCount = null!, Level10Bred = null!, BabiesCount = null!, ZazLevel = null!, DistinctAnimalsProgress = null!,
        AchievementProgress = null!;
    public FriendMessages Messages = null!;
    public FriendLevelBar LevelBar = null!;

    /// <summary>Shown for a friend, and while there is none.</summary>
    public SceneObject Infos = null!, NoFriendInfo = null!;

    public Button VisitFriendButton = null!;

    public IFriend? Friend
    {
        get;
        set
        {
            // Compared before the field is overwritten, and by id: fresh data about the same
            // friend mustn't throw the player out of an open conversation. Null after null counts
            // as unchanged.
            var changed = value?.Id != field?.Id;
            field = value;
            if (changed) ShowInfos();
            else Refresh();
            // A new friend is handed on even though ShowInfos has just hidden the conversation, so
            // that ShowMessages only needs to switch it on.
            if (changed || Messages.Object.ActiveSelf) Messages.Friend = value;
        }
    }

    private bool IsFriend => Friend?.State == FriendState.Accepted;

    [Operation]
    public void ShowInfos()
    {
        Messages.Object.ActiveSelf = false;
        ShowHint("friends_window_hint");
        Refresh();
    }

    [Operation]
    public void ShowMessages()
    {
        // Without an accepted friend the panel stays as it is, with NoFriendInfo showing.
        if (!IsFriend) return;
        Infos.ActiveSelf = false;
        Messages.Object.ActiveSelf = true;
        ShowHint("friends_messages_window_hint");
    }

    [Operation]
    public void DeleteFriend() => Object.Call(nameof(FriendsWindow.DeleteInvite), Friend);

    protected override void registerServices()
    {
        base.registerServices();
        achievements = Services.GetService<IAchievementManager>();
    }

    protected override void Init()
    {
        base.Init();
        ShowInfos();
    }

    private void Refresh()
    {
        NoFriendInfo.ActiveSelf = !IsFriend;
        // Must come before the next line, which derives the profile's visibility from whether the
        // conversation is open.
        if (!IsFriend) Messages.Object.ActiveSelf = false;
        Infos.ActiveSelf = IsFriend && !Messages.Object.ActiveSelf;
        if (Infos.ActiveSelf) UpdateFriendInfos(Friend!);
    }

    private void UpdateFriendInfos(IFriend friend)
    {
        // The number of animal templates is the total to collect: 12 kinds out of 80 templates
        // read "12/80".
        var species = Services.GetService<IFactoryManager>().GetFactoryByEntityType(GameEntityTypeZaz.ANIMALS)!.GetTemplates().Count;
        Name.Content = friend.Name;
        ZazLevel.Content = Text(friend.ZazLevel);
        ExtensionCount.Content = Text(friend.FriendExtensions);
        BabiesCount.Content = Text(friend.AnimalBabyCount);
        Level10Bred.Content = Text(friend.Level10AnimalCount);
        DistinctAnimalsProgress.Content = $"{friend.DistinctAnimals}/{species}";
        // Counts levels, not achievements: two with 3 and 5 levels make 8, and one that is
        // GoogleOnly adds nothing.
        var levels = achievements.AchievementTemplates.Where(static achievement => !achievement.GoogleOnly)
            .Sum(static achievement => achievement.AchievementLevels.Length);
        AchievementProgress.Content = $"{friend.UserAchievementCount}/{levels}";
        // Off once the player's help for this friend is on record in their relation.
        VisitFriendButton.Interactable = !friend.Relation.HelpedFriend(friend.Id);
        LevelBar.Friend = friend;
        AvatarView.GameEntity = AvatarFigures.Create(friend.Avatar);
    }

    private void ShowHint(string key)
    {
        Hint.Config = new(key, Loca.Get(key), icon: null);
        Hint.Refresh();
    }

    private static string Text(int number) => number.ToString(CultureInfo.CurrentCulture);
}
