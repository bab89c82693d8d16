/*
 * Switches between menus, of which one at most is shown. A tab is translated to its menu by index,
 * and MenuButtonPressed then activates that page, lays it out and asks it for its content; OnStart
 * does the same with the first page. Meanwhile OnUpdate counts down how long each list stays fresh
 * and repeats the layout when the window turns. MenuButtons and MenuList must therefore match in
 * order and length.
 */
using System.Numerics;
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Device;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Start;

namespace Halvorn.Fennic.Integrations.CrossPromotion.Menus;

/// <summary>Holds the menus with the publisher's games and news, and fits them to a wide or a high window.</summary>
public sealed class CrossPromotionPopUp : Component
{
    private static readonly Vector2 LandscapeCanvasSize = new(800, 600), PortraitCanvasSize = new(600, 800);

    private const float LandscapePanelWidth = 800, PortraitPanelWidth = 450;

    private OrientationHelper orientation = null!;

    public Element HorizontalCenterPanel = null!;

    /// <summary>It fills up while a list arrives.</summary>
    public Image LoadingCircle = null!;

    /// <summary>The button of each menu, in the same order.</summary>
    public List<Tab> MenuButtons { get; } = [];

    public List<CrossPromotionMenu> MenuList { get; } = [];

    /// <summary>Below 0 if none is shown.</summary>
    public int ActiveMenuID { get; private set; } = -1;

    /// <summary>
    /// Pressing page 0 and then page 2 leaves 0 here and 2 in ActiveMenuID.
    /// </summary>
    public int PreviousMenuID { get; private set; } = -1;

    public CrossPromotionModule Module => field ??= Object.FindAbove<CrossPromotionModule>()!;

    [Operation]
    public void CloseButtonPressed() => Module.CloseCrossPromotion();

    [Operation]
    public void MarvetButtonPressed() => WebLink.Open(ServiceLocator.GetService<IConfigDataProvider>().ConfigData.CrossPromotion.WebHost);

    [Operation]
    public void MenuButtonPressed(Tab button) => MenuButtonPressed(MenuList[MenuButtons.IndexOf(button)]);

    public void MenuButtonPressed(CrossPromotionMenu menu)
    {
        var pressed = MenuList.IndexOf(menu);
        // Pressing the page already shown doesn't load its list again.
        if (pressed == ActiveMenuID) return;
        (PreviousMenuID, ActiveMenuID) = (ActiveMenuID, pressed);
        // The download of the page left behind goes on. Clearing Refreshing lets UpdateContent
        // work when the player returns, and the other flag makes the menu show the list it holds
        // if that is still fresh.
        if (PreviousMenuID >= 0 && MenuList[PreviousMenuID] is { Refreshing: true } left)
            (left.MenuChangedWhileRefreshing, left.Refreshing) = (true, false);
        ShowProgress(1);
        for (var i = 0; i < MenuList.Count; i++)
        {
            MenuButtons[i].Set(i == pressed);
            MenuList[i].Object.ActiveSelf = i == pressed;
        }
        UpdateLayout();
        menu.UpdateContent();
    }

    /// <param name="share">How much of a list has arrived, from 0 to 1.</param>
    public void ShowProgress(float share)
    {
        // A share of 1 hides the circle, which is how a download ends even after an error.
        LoadingCircle.Object.ActiveSelf = share < 1;
        LoadingCircle.Fill = share;
    }

    /// <summary>
    /// Has to exist before OnStart presses the first menu, since UpdateLayout reads it.
    /// </summary>
    protected override void OnCreate() => orientation = new(World.System<Display>());

    protected override void OnStart()
    {
        if (MenuList.Count > 0) MenuButtonPressed(MenuList[0]);
    }

    protected override void OnUpdate(float seconds)
    {
        if (orientation.HasOrientationChanged()) UpdateLayout();
        // Hidden menus count down too. With 10 seconds set, a page left for 4 has 6 to go, and at
        // 0 its next visit downloads again.
        foreach (var menu in MenuList) menu.SecondsUntilRefresh = MathF.Max(0, menu.SecondsUntilRefresh - seconds);
    }

    private void UpdateLayout()
    {
        // While the orientation is unknown the last layout stays.
        if (orientation.CurrentOrientation == Orientation.Unknown) return;
        Object.Find<CanvasRoot>()!.Reference = orientation.IsLandscape ? LandscapeCanvasSize : PortraitCanvasSize;
        HorizontalCenterPanel.Size = new(orientation.IsLandscape ? LandscapePanelWidth : PortraitPanelWidth, 0);
        // Hidden menus are fitted as well, so none keeps the cards of the other orientation.
        foreach (var menu in MenuList) menu.UpdateContainerLayout(orientation.IsLandscape);
    }
}
