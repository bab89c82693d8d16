/*
 * Adds a ribbon with the reward to the card, and marks the game when the player goes to get it.
 * The Show of the base calls SetButtonType, which switches the ribbon on or off. PromisesReward
 * reads that state back, so it holds only after base.Show.
 */
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;

namespace Halvorn.Fennic.Integrations.CrossPromotion.Menus;

/// <summary>The card of a game that may bring a reward, which stands on a ribbon.</summary>
public sealed class PromoContainer : GameContainer
{
    public SceneObject InstalledButtonGO = null!;
    public Element Banderole = null!;
    public Text Reward = null!;
    public Image Currency = null!;

    private bool PromisesReward => Banderole.Object.ActiveSelf;

    public override void Show(GamesMenu menu, GameDescription game, bool installed, string currency)
    {
        base.Show(menu, game, installed, currency);
        Reward.Content = StringUtils.FormatNumber(game.CrosspromotionReward);
        if (PromisesReward) menu.LoadImageFromCacheOrDownload(Currency, currency);
    }

    public override void DownloadButtonPressed()
    {
        Menu.SecondsUntilRefresh = 0;
        // Marked before the link opens, because the check on returning to the app looks for this
        // mark.
        if (PromisesReward) Menu.MarkDownload(Game.Identifier, Game.Id);
        base.DownloadButtonPressed();
    }

    protected override void SetButtonType(bool installed, bool promotion)
    {
        base.SetButtonType(installed, promotion);
        // Overrides what the base has just set: under promotion an installed game gets the
        // installed button in place of the start button.
        StartGameButtonGO.ActiveSelf = installed && !promotion;
        InstalledButtonGO.ActiveSelf = installed && promotion;
        Banderole.Object.ActiveSelf = !installed && promotion && Game.PaysReward;
    }

    protected override void ShowSwitch(float share)
    {
        base.ShowSwitch(share);
        // The ribbon goes as the text grows: a quarter of the way there, it is at 0.75.
        Banderole.Alpha = Switched ? 1 - share : share;
    }
}
