/*
 * Plays one task from beginning to end: the player answers a neighbour's request, visits him,
 * helps and is thanked. The mayor's praise may come before or after those thanks, so a local
 * function hears it at whichever point it turns up, and only once. The restart at the end shows
 * that the task stays finished.
 */
using Halvorn.Engine.Input;
using Halvorn.Fennic.Progress.Tasks;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Tests.Play.Friends;

namespace Halvorn.Tests.Play.Neighbours;

/// <summary>Who plays alone has neighbours.</summary>
public sealed class NeighbourTests : PlayTest
{
    [Fact]
    public void The_mayor_sends_the_player_to_a_neighbour_who_has_asked_for_him_already()
    {
        game.Story = game.NeighbourLife = true;
        game.Start(player => player.Level(12).Features("friends").Finished("quest_30_toys"));
        game.Until(() => Find() is not null, "the task comes");
        // Popups can follow one another, so it goes on answering until 3 have passed without a new
        // one; one left open would be in the way of the friends.
        for (game.Run(3); TestGame.FrontPopup is not null; game.Run(3)) game.Answer("OK");
        game.OpenFriends("Ada");
        game.Until(() => game.CanClick("Answer"), "somebody has asked", 90);
        game.Picture("neighbours-ask");
        game.Click("Answer");
        game.Answer("Gladly");
        game.Until(() => game.CanClick("Visit"), "they are friends");
        game.HelpFriend();
        game.Until(() => TestGame.FrontPopup is not null, "somebody thanks him");
        // After some of the little games the mayor is quicker than the neighbour.
        var alreadyContent = game.CanClick("Great!");
        // Has to be settled before the journey home, as the praise would lie over the button.
        if (alreadyContent) HearTheMayor();
        game.Answer("Home");
        game.Arrive();
        game.Until(() => game.CanClick("OpenMessages"), "the friends are there again");
        game.Run(1);
        game.Picture("neighbours-helped");
        game.Player.Press(Key.Escape);
        if (!alreadyContent) HearTheMayor();
        game.Agree();
        game.Restart();
        Assert.Equal((11, null), (game.Balance(Currency.Friend_point), Find()));

        void HearTheMayor()
        {
            game.Until(() => game.CanClick("Great!"), "the mayor is content");
            game.Picture("neighbours-task");
            game.Answer("Great!");
        }
    }

    /// <summary>
    /// Null means that the task hasn't come yet or is over; both waits and the last check rely on
    /// that. It goes by the title, so a new title has to be changed here too.
    /// </summary>
    private ITask? Find() => game.Service<ITaskManager>().GetTasks().FirstOrDefault(static task => task.Name == "Over the fence");
}
