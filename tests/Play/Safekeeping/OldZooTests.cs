/*
 * Unpacks an archived data folder into a new temporary one, starts a server and a game on it and
 * lets a newcomer attend to the story. Level, coins and the number of animals are compared with
 * fixed values, and a tree is watered to show that the park can be played in. The animals are
 * counted again after a restart, so that a loss on the way through saving and loading would show.
 */
using System.IO.Compression;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Progress.Tasks;
using Halvorn.Tests.Play.Story;

namespace Halvorn.Tests.Play.Safekeeping;

/// <summary>
/// Zoos of earlier versions open in this one. The archive is the data folder of a player from the time when animals had no needs, nobody
/// could build, and there was no story.
/// </summary>
public sealed class OldZooTests
{
    [Fact]
    public void A_zoo_of_an_early_version_goes_on_and_the_story_begins_in_it()
    {
        var folder = Directory.CreateTempSubdirectory("fennic").FullName;
        ZipFile.ExtractToDirectory(Path.Combine(AppContext.BaseDirectory, "Safekeeping", "early-zoo.zip"), folder);
        using (var game = new TestGame(folder, server: null) { Device = "" })
        {
            game.Tutorial = game.Story = game.Guidance = game.Achievements = game.DailyTasks = game.Events = game.NeighbourLife = true;
            // The clock is moved before the server starts, so the twenty days already lie behind
            // the zoo when it is opened.
            game.Pass(TimeSpan.FromDays(20));
            game.StartServer();
            game.Start();
            new Newcomer(game).Attend();
            game.Picture("early-zoo");
            Assert.Equal((38, 54_321), (game.Service<IUserLevelProvider>().Level!.Level, game.Coins));
            Assert.Equal(85, Count(game, GameEntityTypeZaz.ANIMALS));
            Assert.Contains(game.Service<ITaskManager>().GetStartedTasks(), static task => task.TaskTemplateId == "quest_01_arrival");

            var tree = game.Things("deco_tree_cherry")[0];
            game.ClickPin(tree);
            game.Until(() => !game.CanClickPin(tree), "the tree has been watered");
            game.Agree();
            game.Restart();
            Assert.Equal(85, Count(game, GameEntityTypeZaz.ANIMALS));
        }
        // Stands after the using block, so that the game is disposed before its folder goes.
        Directory.Delete(folder, recursive: true);
    }

    private static int Count(TestGame game, GameEntityTypeZaz kind) => game.Service<IInstanceManager>().Own.EntityManager.GetEntitiesOfType(kind).Count();
}
