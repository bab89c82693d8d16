using Halvorn.Fennic.Progress.Tasks;

namespace Halvorn.Tests.Play.Boosters;

/// <summary>The tasks of the story that are about cards and shells can be done with what they bring.</summary>
public sealed class StoryTasksTests : PlayTest
{
    [Fact]
    public void The_first_pack_is_a_present()
    {
        game.Story = true;
        game.Start(player => player.Level(9).Finished("quest_25_scrapbook"));
        game.Run(3);
        game.Picture("story-cards");
    }

    [Fact]
    public void The_shells_are_there_on_any_day()
    {
        game.Story = true;
        game.Start(player => player.Level(25).Finished("quest_59_python"));
        game.Run(3);
        game.Picture("story-shells");
    }
}
