/*
 * Drives one game from its start through the story pages and the clouds, then publishes a message
 * for one loading screen, window or popup after another and takes a picture of each. Windows are
 * found by reflection, whereas the popups are built by hand in Samples, since they need texts,
 * buttons and data. Pictures calls its local functions in a fixed order: loading screens are
 * hidden before the windows come, and windows before the popups. Nothing is asserted.
 */
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.App;
using Halvorn.Fennic.App.Errors;
using Halvorn.Fennic.App.Portal;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Ui.Loading;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Tests.Play;

/// <summary>
/// Leaves pictures of all loading screens, windows and popups in the folder "artifacts", to be looked at:
/// <c>dotnet run --project tests/Play -- --explicit only --filter-class '*AllScreens'</c>
/// </summary>
public sealed class AllScreens : PlayTest
{
    private const string LongText = "popup_user_found_on_login_content";

    /// <summary>
    /// Explicit keeps this out of ordinary runs. Each row plays the whole tour again with its own
    /// language and screen size.
    /// </summary>
    [Theory(Explicit = true)]
    [InlineData("EN", 1280, 720)]
    [InlineData("DE", 1280, 720)]
    [InlineData("DE", 1024, 600)]
    [InlineData("DE", 1024, 768)]
    [InlineData("EN", 3840, 2160)]
    public void Pictures(string language, int width, int height)
    {
        (game.Language, game.Size, game.Intro) = (language, (width, height), true);
        // Language, size and intro are set above, before the server and the game are started,
        // because the first picture already depends on them.
        game.StartServer();
        game.Open();
        game.Run();
        Take("start");
        game.WaitForPlayer();
        // The number of pages isn't fixed: the loop clicks on until no "Words" are shown, and the
        // counter serves only to name the pictures.
        for (var page = 1; game.Shows("Words"); page++)
        {
            Take($"story-{page}");
            game.Click("IconButton");
        }
        game.Run(0.5);
        Take("clouds");
        game.Run(3);
        Loading();
        Windows();
        Popups();

        // Language and size are part of the name, so that the runs don't overwrite each other's
        // pictures, as in "all-start-DE-1024x600".
        void Take(string name) => game.Picture($"all-{name}-{language}-{width}x{height}");

        void Loading()
        {
            // Each background replaces the one before it without a hide in between. A single hide
            // message after the loop ends them all, and the three seconds let the screen go before
            // the first window is opened.
            foreach (var background in Enum.GetValues<LoadingBackground>())
            {
                Bus.Publish(new ShowLoadingScreenMessage("", this, background));
                game.Run(0.5);
                Take($"loading-{background}");
            }
            Bus.Publish(new HideLoadingScreenMessage(this, true));
            game.Run(3);
        }

        void Windows()
        {
            // Windows are opened one after another without being closed, so the hide message after
            // the loop is what clears the view for the popups.
            foreach (var window in Classes<BaseWindow>("windows"))
            {
                Bus.Publish(new Navigate(this, window));
                game.Run(0.5);
                Take(window.Name);
            }
            Bus.Publish(new HideAllWindowsMessage(this));
        }

        void Popups()
        {
            foreach (var (name, popup) in Samples())
            {
                Bus.Publish(popup);
                game.Run(0.5);
                // Several samples can share a popup type, as login and register do, and then the
                // name tells their pictures apart. With an empty name the type is simply followed
                // by a dash.
                Take($"{popup.PopupType.Name}-{name}");
                Bus.Publish(new CloseCurrentPopupMessage(this));
            }
        }
    }

    private IMessageBus Bus => game.Service<IMessageBus>();

    /// <summary>
    /// Takes a class only if a template of the same name lies in the folder, which leaves out base
    /// classes and helpers that have no layout of their own. A new window with a template is
    /// therefore pictured without any change here.
    /// </summary>
    private static IEnumerable<Type> Classes<T>(string folder) =>
        typeof(FennicGame).Assembly.GetTypes().Where(type => type.IsAssignableTo(typeof(T)) && Template.Exists($"{folder}/{type.Name}"));

    /// <summary>
    /// As an iterator this builds each sample only when the loop in Popups asks for it. By then the
    /// game is running, which the texts and the level provider rely on.
    /// </summary>
    private IEnumerable<(string Name, ShowPopupMessage Popup)> Samples()
    {
        var (yes, no, title) = (Loca.Get("alert_button_yes"), Loca.Get("alert_button_no"), Loca.Get("popup_user_found_on_login_title"));
        yield return ("text", new ShowTextMessage(this, Loca.Get(LongText), title, "icon_info"));
        yield return ("question", new ShowTextMessageYesNo(this, Loca.Get(LongText), title, "icon_attention", _ => { }));
        yield return ("error", new ShowErrorMessage(this, Loca.Get("error_main_global_error_text")));
        // Two prices with five digits each stand beside the long text, to show whether the layout
        // has room for them.
        yield return ("price", new ShowTextMessageYesNo(
            this, Loca.Get(LongText), title, "icon_shop_orange", _ => { },
            [new VOPrice(12500, Currency.Default), new VOPrice(99999, Currency.Premium)], true));
        // Fills title, subtitle, content, icon, price, toggle and three buttons at once, the most
        // crowded form of this popup among the samples.
        yield return ("all", new ShowPopupMessage(
            this, typeof(StandardNotification),
            [new(Loca.Get("btn_continue_game"), null), new(Loca.Get("btn_start_new_game"), null, NotificationButtonType.Negative),
                new(no, null)],
            new StandardNotificationData(true)
            {
                Title = Loca.Get("error_notification_title"), SubTitle = title,
                Content = $"{Loca.Get("error_notification_content")} {Loca.Get(LongText)}",
                Icon = "icon_product_animal_lion", Prices = [new VOPrice(5, Currency.Premium)],
                ToggleTitle = Loca.Get(LongText), ToggleValue = true,
            }));
        yield return ("restart", new ShowPopupMessage(
            this, typeof(ErrorNotification), [new(Loca.Get("restart_game"), null)],
            new ErrorNotificationData
            {
                Title = Loca.Get("error_notification_title"), Content = Loca.Get("error_notification_content"), Icon = "icon_attention",
            }));
        yield return ("", new ShowPopupMessage(
            this, typeof(InvalidGameVersionNotification), [new(Loca.Get("alert_button_ok"), null)],
            new ErrorNotificationData { Title = Loca.Get("login_old_version_title"), Content = Loca.Get("login_old_version_text") }));
        yield return ("", new ShowPopupMessage(
            this, typeof(MaintenanceNotification), null,
            new MaintenanceNotificationData
            {
                Title = Loca.Get("maintain_mode_active_title"), Content = Loca.Get("maintain_mode_active_text"),
            }));
        yield return ("login", new ShowPopupMessage(this, typeof(PortalLoginNotification), null, new PortalLoginNotificationData()));
        // The same popup type as the login sample above; only RegisterNewAccount switches it to
        // the other form.
        yield return ("register", new ShowPopupMessage(this, typeof(PortalLoginNotification), null,
            new PortalLoginNotificationData { RegisterNewAccount = true }));
        // Level 13 has to exist in the level table, since the template is passed on without a
        // check for null.
        yield return ("", new ShowPopupMessage(
            this, typeof(LevelUpNotification), [new(Loca.Get("alert_button_ok"), null)],
            new LevelUpNotificationData { NewLevel = game.Service<IUserLevelProvider>().GetLevelTemplateByLevel(13)!, Title = "13" }));
    }
}
