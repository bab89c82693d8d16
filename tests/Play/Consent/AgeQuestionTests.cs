/*
 * Plays through the age question with the region set to usa, where 13 is old enough and 12 is not.
 * The constructor starts the server and sets the region before either test opens the game; both
 * tests then answer through the same field and button.
 */
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Input;

namespace Halvorn.Tests.Play.Consent;

public sealed class AgeQuestionTests : PlayTest
{
    public AgeQuestionTests()
    {
        game.StartServer();
        game.Region = "usa";
    }

    [Theory]
    [InlineData("EN", "en-US", "How old are you?")]
    [InlineData("DE", "de-US", "Wie alt bist du?")]
    public void Whoever_is_old_enough_is_asked_once(string language, string device, string question)
    {
        (game.Language, game.DeviceLanguage) = (language, device);
        game.Open();
        game.Until(() => game.Shows(question), "he is asked for his age", 60);
        Assert.False(game.CanClick("BtnConfirmAge"));
        game.Click("InpAge");
        game.Player.Type("13");
        game.Picture($"age-question-{language}");
        // One Backspace for each digit: with the field empty again, the button has to go dead
        // again too.
        game.Player.Press(Key.Backspace);
        game.Player.Press(Key.Backspace);
        Assert.False(game.CanClick("BtnConfirmAge"));
        game.Player.Type("13");
        game.Click("BtnConfirmAge");
        game.WaitForPlayer();
        game.EnterPark();
        // Nobody answers a question after this restart, so the age given before has to do.
        game.Restart();
    }

    [Fact]
    public void Whoever_is_too_young_has_to_leave_at_every_start()
    {
        game.Open();
        game.Until(() => game.Shows("How old are you?"), "he is asked for his age", 60);
        game.Click("InpAge");
        game.Player.Type("12");
        game.Click("BtnConfirmAge");
        for (var start = 0; start < 2; start++)
        {
            // The age is typed only before the first pass. The second has to refuse without
            // asking, even from another region.
            game.Until(() => game.CanClick("BtnResponseOk"), "he is told that he has to wait", 60);
            game.Picture("too-young");
            // Escape must not get him past the message: its button still has to be there for the
            // click.
            game.Player.Press(Key.Escape);
            game.Click("BtnResponseOk");
            Assert.Equal(0, game.Host.World.System<Lifecycle>().ExitCode);
            game.Kill();
            // Wherever he is by then.
            game.Region = "DEU";
            game.Open();
        }
        game.Kill();
    }
}
