/*
 * Plays the settings window with clicks, keys and drags, and compares what the texts on the
 * screen, the services and the stored data say afterwards. The tests call game.Start() before they
 * touch the screen; game itself comes from PlayTest. Where a value has to be kept, the test
 * restarts the game and reads it again, so that nothing left in memory can answer for it. Open
 * leads to a tab, while Text and Slide reach their widget through Find, by the name of its object.
 */
using System.Numerics;
using Halvorn.Core.Messages;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Device;
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Input;
using Halvorn.Engine.Rendering;
using Halvorn.Fennic.App.Start;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Ui.Audio;
using Halvorn.Fennic.Ui.Settings;

namespace Halvorn.Tests.Play.Settings;

public sealed class SettingsTests : PlayTest
{
    private ISettingsManager Manager => game.Service<ISettingsManager>();

    [Fact]
    public void What_the_player_sets_is_there_at_once_and_after_a_restart()
    {
        game.Start();
        Open("Screen");
        game.Choose("QualityDropdown", "Medium");
        game.Click("Game");
        game.Run(0.5);
        Assert.Equal("43%", Text("MusicText"));
        Slide("MusicSlider", 0);
        Assert.Equal((-80, "0%"), (game.Service<IMusicManager>().MusicVolume, Text("MusicText")));
        // The middle is checked against a range and then kept in volume and percent, which have to
        // come back unchanged after the restart. A straight line from -80 to 0 would give -40
        // here, so the range rules that out too.
        Slide("SoundSlider", 0.5f);
        var (volume, percent) = (game.Service<ISoundManager>().SFXVolume, Text("SoundText"));
        Assert.InRange(volume, -12, -6);
        game.Click("Clearer water");
        game.Click("Save power: 30 frames a second");
        // Who leaves by closing the window of the game has settled it all the same.
        game.Restart();

        Open("Game");
        Assert.Equal((-80, volume), (game.Service<IMusicManager>().MusicVolume, game.Service<ISoundManager>().SFXVolume));
        Assert.Equal(("0%", percent), (Text("MusicText"), Text("SoundText")));
        Assert.Equal((true, true), (Manager.Settings.MoreTransparentWater, Manager.Settings.LockFPS));
        Assert.Equal(30, game.Host.World.System<Pace>().FrameRate);
        Assert.Equal(Quality.Medium, game.Host.World.System<Display>().Quality);
        // Reads the stored data itself, past the settings manager, so this depends on the key
        // lock_fps keeping its name.
        Assert.True((bool)game.Stored("PlayerSettings")!["values"]!["lock_fps"]!);
    }

    [Fact]
    public void Another_language_is_there_after_the_restart_that_is_offered()
    {
        game.Start();
        Open("Game");
        game.Choose("LanguageDropdown", "Deutsch");
        game.Player.Press(Key.Escape);
        game.Click("Restart");
        // The button restarts the game from within, without game.Restart(), so the test waits
        // until a German text is loaded before it waits for the player.
        game.Until(() => Loca.Get("alert_button_yes") == "Ja", "the texts are German");
        game.WaitForPlayer();
        // He is in the park without being asked again.
        game.Run(5);
        game.Click("MenuToggleButton");
        game.Click("Einstellungen");
        game.Until(() => game.Shows("Dein Spiel"), "the settings are German");
    }

    [Fact]
    public void The_tab_of_what_is_shown_is_chosen_also_on_the_way_back()
    {
        game.Start();
        Open("Profile");
        foreach (var tab in (string[])["Screen", "Credits", "Profile", "Screen"])
        {
            game.Click(tab);
            game.Run(0.5);
            // The whole list is compared with one label, so two chosen tabs fail as well as none.
            // Inside the static lambdas tab is the widget, not the label from the loop.
            Assert.Equal([tab], game.Host.World.FindAll<Tab>().Where(static tab => tab.On).Select(static tab => tab.Label));
        }
    }

    [Fact]
    public void A_new_name_and_picture_are_kept()
    {
        game.Start();
        Open("Profile");
        game.Click("EditUser");
        game.Until(() => game.Shows("That's it"), "he is asked for the name");
        game.Player.Type("Ada");
        game.Click("That's it");
        game.Until(() => game.Shows("Nice to meet you"), "the name is accepted");
        game.Picture("new-name");
        game.Click("OK");
        game.Until(() => game.Shows("Ada"), "the window knows it");
        game.Run(1);
        game.Click("EditUser");
        game.Until(() => game.Shows("That's it"), "he is asked for another name");
        game.Player.Type("Bea");
        // Bea has taken the place of the old name in the field but is not confirmed: Escape
        // follows instead of a click, so Ada is still the name after the restart.
        Assert.Equal("Bea", Find<TextField>("Input").Value);
        game.Player.Press(Key.Escape);
        game.Player.Press(Key.Escape);
        game.Run(1);
        game.Click("ProfileImage");
        game.Player.Press(Key.Escape);
        game.Run(1);
        Open("Game");
        // Whoever has a name can be asked for his friendship, unless he doesn't like that.
        Assert.True(Manager.Settings.AllowFriendRequests);
        // Click flips the switch, so it ends at false because it was found at true just above.
        Find<SettingToggle>("AllowFriendRequests").Click();
        game.Player.Press(Key.Escape);
        game.Run(1);
        game.Restart();
        Assert.False(Manager.Settings.AllowFriendRequests);
        Assert.Equal("Ada", game.Service<IUserManager>().User.Username);
        Assert.Equal(Manager.GetAvatars().First(), Manager.Settings.AvatarId);
    }

    [Fact]
    public void Who_starts_all_over_gets_a_new_zoo()
    {
        game.Start();
        var old = game.Service<IUserManager>().User.SupportId;
        Open("Game");
        game.Click("Start all over");
        game.Picture("start-over");
        game.Click("Delete");
        game.Click("Restart");
        // An empty id does not count as a new game. With old = "a", the values "a" and "" go on
        // waiting, and "b" ends the wait.
        game.Until(() => game.Service<IUserManager>().User.SupportId is not "" and var id && id != old, "a new game has begun");
        game.Run(5);
        Assert.False(game.Shows("Restart"));
    }

    [Fact]
    public void A_machine_without_memory_is_remembered_and_the_player_told_once()
    {
        game.Start();
        game.Service<IMessageBus>().Publish(new MemoryWarningReceivedMessage(this));
        game.Restart();
        Assert.True(Manager.Settings.LowMemoryActive);
        game.Click("OK");
        game.Restart();
        game.Run(1);
        Assert.False(game.Shows("Little memory"));
    }

    [Fact]
    public void Who_asks_for_the_newsletter_gets_an_answer()
    {
        var connection = game.Detour();
        game.Start();
        Open("Info");
        game.Click("Newsletter");
        game.Click("Email");
        game.Player.Type("ada at example.org");
        game.Click("Put me on the list");
        game.Until(() => game.Shows("That did not work. Is the address right?"), "the address is refused");
        game.Picture("newsletter");
        game.Click("Email");
        // Marks the whole refused address, so that the next typing replaces it instead of adding
        // to it.
        game.Player.Press(Key.A, Modifiers.Control);
        game.Player.Type("ada@example.org");
        game.Player.Press(Key.Enter);
        game.Until(() => game.Shows("Thank you! You are on the list."), "the address is accepted");
        Assert.False(game.Shows("That did not work. Is the address right?"));

        connection.To = "ada@example.org";
        // Each fault has to bring the refusal, and after Release the same address has to go
        // through without being typed again. The fault is part of the description, so a wait that
        // fails tells which one it was.
        foreach (var fault in (BadConnection.Fault[])[BadConnection.Fault.Deaf, BadConnection.Fault.Nothing, BadConnection.Fault.Page])
        {
            connection.Wrong = fault;
            game.Click("Put me on the list");
            game.Until(() => game.Shows("That did not work. Is the address right?"), $"the player hears of it: {fault}");
            connection.Release();
            game.Click("Put me on the list");
            game.Until(() => game.Shows("Thank you! You are on the list."), "the window goes on");
        }
    }

    [Fact]
    public void German_texts_fit_into_the_settings_on_a_small_screen()
    {
        game.Start();
        game.Service<ILocalization>().SetUserLanguage("DE");
        game.Size = (1024, 600);
        game.Restart();
        game.Click("SettingsButton");
        foreach (var tab in (string[])["Info", "Spiel", "Meldungen", "Profil", "Bild", "Team"])
        {
            game.Click(tab);
            game.Run(0.5);
            // Collects the contents instead of counting them, so that a failure names the texts
            // that were cut. It looks at the texts of the whole world, not just those inside the
            // window.
            Assert.Empty(game.Host.World.FindAll<Text>().Where(static text => text.Shown.Shortened).Select(static text => text.Content));
        }
    }

    /// <summary>Opens one of the settings by its tab.</summary>
    private void Open(string tab)
    {
        game.Click("SettingsButton");
        game.Click(tab);
        game.Run(0.5);
    }

    /// <summary>
    /// First throws when no widget of this type has the name, so a missing one fails right at the
    /// lookup.
    /// </summary>
    private T Find<T>(string name) where T : Element => game.Host.World.FindAll<T>().First(element => element.Object.Name == name);

    private string Text(string name) => Find<Text>(name).Content;

    /// <summary>
    /// Drags from the middle of the slider to the given share of its width: with a width of 200 and
    /// a share of 0, from x = 100 to x = 0. With 0.5 both points are the same, so the value has to
    /// come from where the pointer is, not from how far it moved.
    /// </summary>
    private void Slide(string name, float share)
    {
        var slider = Find<Slider>(name);
        var (middle, goal) = (new Vector2(slider.Width / 2, slider.Height / 2), new Vector2(slider.Width * share, slider.Height / 2));
        game.Player.Drag(slider.ToPixels(middle), slider.ToPixels(goal));
    }

    private void Click(Element element) => game.Player.Click(element.ToPixels(new Vector2(element.Width, element.Height) / 2));
}
