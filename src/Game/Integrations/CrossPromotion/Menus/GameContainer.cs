/*
 * Fills the card of a game and moves its picture and text between two layouts. Show has to come
 * first, as the buttons use the menu and the game that it stores. A click flips Switched and turns
 * switchPercent round; OnUpdate then carries it to 1, and ShowSwitch places both widgets along the
 * way. PromoContainer widens the virtual methods.
 */
using System.Numerics;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Integrations.CrossPromotion.Menus;

/// <summary>The card of a game. A click on its picture makes room for the whole text, and another one takes it back.</summary>
public class GameContainer : Component
{
    /// <summary>
    /// A whole switch takes 1 / 4 = 0.25 seconds.
    /// </summary>
    private const float SwitchPercentPerSecond = 4;

    private static readonly Place
        PictureNormal = new(new(0.03f, 0.27f), new(0.97f, 0.97f)), PictureSwitched = new(new(0.03f, 0.05f), new(0.3f, 0.25f)),
        TextNormal = new(new(0.03f, 0.03f), new(0.76f, 0.26f)), TextSwitched = new(new(0.03f, 0.27f), new(0.97f, 0.97f));

    public Image Picture = null!;
    public Text Description = null!;
    public SceneObject StartGameButtonGO = null!, DownloadGameButtonGO = null!;

    /// <summary>
    /// The way covered towards the state that Switched names. At 1 the card rests, so a new one
    /// doesn't move.
    /// </summary>
    private float switchPercent = 1;

    /// <summary>The text has the larger place.</summary>
    protected bool Switched { get; private set; }

    protected GameDescription Game { get; private set; } = null!;
    protected GamesMenu Menu { get; private set; } = null!;

    public virtual void Show(GamesMenu menu, GameDescription game, bool installed, string currency)
    {
        (Menu, Game, Description.Content) = (menu, game, game.Text);
        menu.LoadImageFromCacheOrDownload(Picture, game.Images.FirstOrDefault()?.LinkImg ?? "");
        // Comes after Game is stored, because an override reads the game to choose what to show.
        SetButtonType(installed, promotion: menu.MenuMode == CrossPromotionMenuMode.PromoMenu);
    }

    [Operation]
    public virtual void DownloadButtonPressed() => WebLink.Open(Game.LinkUrl);

    [Operation]
    public void StartButtonPressed() => Menu.LaunchApp(Game.Identifier);

    [Operation]
    public void SwitchImageAndText() => SwitchImageAndText(switchBackOthers: true);

    public void SwitchImageAndText(bool switchBackOthers)
    {
        Switched = !Switched;
        // Keeps the card from jumping when it is clicked on its way: 0.25 of the way out is the
        // same place as 0.75 of the way back. At rest, 1 becomes 0 and the whole way begins.
        switchPercent = 1 - switchPercent;
        if (!switchBackOthers) return;
        // The others are told not to switch anyone back, or the calls would go round.
        foreach (var other in Object.Parent!.FindAllBelow<GameContainer>().Where(other => other != this && other.Switched))
            other.SwitchImageAndText(switchBackOthers: false);
    }

    protected virtual void SetButtonType(bool installed, bool promotion)
    {
        StartGameButtonGO.ActiveSelf = installed;
        DownloadGameButtonGO.ActiveSelf = !installed;
    }

    /// <param name="share">How far the card has got from one state to the other, from 0 to 1.</param>
    protected virtual void ShowSwitch(float share)
    {
        Place.Between(Switched ? PictureNormal : PictureSwitched, Switched ? PictureSwitched : PictureNormal, share).Give(Picture);
        Place.Between(Switched ? TextNormal : TextSwitched, Switched ? TextSwitched : TextNormal, share).Give(Description);
        // The text fades out until halfway and then in again: a share of 0.25 gives 0.5, 0.5 gives
        // 0, and 1 gives 1.
        Description.Alpha = 1 - Math.Clamp(2 * MathF.Min(share, 1 - share), 0, 1);
    }

    /// <summary>
    /// OnUpdate does nothing at 1, so the resting layout has to be given here.
    /// </summary>
    protected override void OnStart() => ShowSwitch(1);

    protected override void OnUpdate(float seconds)
    {
        if (switchPercent >= 1) return;
        // Stops at exactly 1, so that a long frame doesn't overshoot and the last step still shows
        // the final layout.
        switchPercent = MathF.Min(1, switchPercent + SwitchPercentPerSecond * seconds);
        ShowSwitch(switchPercent);
    }

    /// <summary>A part of the card, by its lower left and upper right corner.</summary>
    private readonly record struct Place(Vector2 Min, Vector2 Max)
    {
        public static Place Between(Place from, Place to, float share) =>
            new(Vector2.Lerp(from.Min, to.Min, share), Vector2.Lerp(from.Max, to.Max, share));

        public void Give(Element element) => (element.AnchorMin, element.AnchorMax) = (Min, Max);
    }
}
