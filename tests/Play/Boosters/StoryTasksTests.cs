/*
 * Checks that tasks of the story about cards, shells and keys can be fulfilled with what the
 * player is given. Begin starts the game just after the task before, and IsDone asks the task
 * manager for the result.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Input;
using Halvorn.Fennic.Progress.PremiumAccount.Quests;
using Halvorn.Fennic.Progress.Tasks;
using Halvorn.Tests.Play.Shop;

namespace Halvorn.Tests.Play.Boosters;

/// <summary>The tasks of the story that are about cards and shells can be done with what they bring.</summary>
public sealed class StoryTasksTests : PlayTest
{
    [Fact]
    public void The_first_pack_is_a_present()
    {
        Begin("What is in the box?", 9, "quest_25_scrapbook");
        game.ChooseFromMenu("Card packs");
        game.OpenPack();
        Assert.True(IsDone("What is in the box?"));
    }

    [Fact]
    public void The_shells_are_there_on_any_day()
    {
        Begin("Three shells, one pearl", 25, "quest_59_python");
        game.Click("Play the shell game");
        game.Until(() => IsDone("Three shells, one pearl"), "the shell game is open");
    }

    [Fact]
    public void The_butler_hands_over_the_keys_of_the_estate()
    {
        Begin("Look at the keys of the estate", 21, "quest_52_free");
        game.Click(game.Host.World.Find<PremiumAccountTaskPreviewWidget>()!.Object.FindBelow<IconButton>()!);
        game.Run(1);
        game.Picture("story-keys");
        game.Player.Press(Key.Escape);
        // Begin waits for a text on the screen, but IsDone looks for the name of the task, so the
        // two differ here.
        game.Until(() => IsDone("The golden key ring"), "he has seen them");
    }

    /// <summary>
    /// The story has to be switched on before the start. Popups are answered until three seconds
    /// bring no new one, so that none covers what the test clicks next.
    /// </summary>
    private void Begin(string task, int level, string after)
    {
        game.Story = true;
        game.Start(player => player.Level(level).Finished(after));
        game.Until(() => game.Shows(task), "the task comes");
        // The very first task comes too.
        for (game.Run(3); TestGame.FrontPopup is not null; game.Run(3)) game.Answer("OK");
    }

    /// <summary>
    /// Single throws if no task, or more than one, bears the name.
    /// </summary>
    private bool IsDone(string name) =>
        game.Service<ITaskManager>().GetTasks().Single(task => task.Name == name).MayFulfill();
}
