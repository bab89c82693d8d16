/*
 * Shows the player's recruiting points, the number of friends recruited and the terms, and lets
 * him copy his invitation link. Init draws what is already known of RecruitData and then asks the
 * recruit manager for newer figures. Their arrival is announced by a RecruitDataReceivedMessage,
 * which runs Refresh again. The window itself changes no recruiting data.
 */
using System.Globalization;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Guidance.Hints;
using Halvorn.Fennic.Rules.Friends;
using Halvorn.Fennic.Social.Friends.Views;
using Halvorn.Fennic.Ui.Kit.Amounts;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Social.Friends.Recruiting;

/// <summary>Asks the player to bring others into the game, and shows what that has brought him.</summary>
public sealed class FriendsRecruitWindow : BaseWindow<FriendsWindowAction>
{
    /// <summary>With so many points, nothing is left to be won.</summary>
    public const int MostPoints = 100;

    private const string Marked = "<color=#fa495a>";

    private IUserManager userManager = null!;
    private IRecruitManager recruitManager = null!;

    public Text PointsAmount = null!, PanelTitle = null!, DescriptionText = null!, FriendCountText = null!;
    public HintViewModel Hint = null!;
    public ProgressBar ProgressBar = null!;

    [Operation]
    public void Invite() => recruitManager.CreateRefLink();

    [Operation]
    public void OpenInfoWindow() =>
        Bus.Show(new ShowPopupMessage(this, typeof(FriendRecruitInfoWindow), null, new FriendRecruitInfoWindowData()));

    [Operation]
    public void ShowFriendsWindow()
    {
        // The friends window is asked for before this one closes, and the message names this
        // window as its sender.
        Bus.Publish(new Navigate(this, typeof(FriendsWindow), mode: WindowMode.None));
        OnCloseClicked();
    }

    protected override void registerServices()
    {
        base.registerServices();
        userManager = Services.GetService<IUserManager>();
        recruitManager = Services.GetService<IRecruitManager>();
    }

    protected override void Init()
    {
        base.Init();
        // Listening starts before GetRecruitInfo is called at the end, so the answer can't slip by
        // unheard.
        ListenTo<RecruitDataReceivedMessage>(_ => Refresh());
        // The bar's full length has to match the scale of the points: with a maximum of 100, 40
        // points fill two fifths of it.
        ProgressBar.MaxAmount = MostPoints;
        Hint.Config = new("hint", Loca.Get("friend_recruit_hint"), icon: null);
        Hint.Refresh();
        Refresh();
        recruitManager.GetRecruitInfo();
    }

    private void Refresh()
    {
        // RecruitData is null for a player without any recruiting record; points and friend count
        // are then shown as 0.
        var data = userManager.User.RecruitData;
        var points = data?.RecruitPoints ?? 0;
        (PointsAmount.Content, ProgressBar.CurrentAmount) = (points.ToString(CultureInfo.CurrentCulture), points);
        PanelTitle.Content = Loca.Get("friend_recruit_panel_title", "color", Marked);
        // The level in the text is read from the game constants under RecruitTerms.LevelKey, so
        // the wording follows the configured rule.
        DescriptionText.Content = Loca.Get(
            "friend_recruit_goal_text", "icon", "<icon=friends>", "level", $"{Const.Get(RecruitTerms.LevelKey)}");
        FriendCountText.Content = Loca.Get("friend_recruit_panel_text_2", "color", Marked, "amount", $"{data?.FriendsRecruited ?? 0}");
    }
}
