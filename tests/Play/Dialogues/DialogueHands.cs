using Halvorn.Fennic.Guidance.Dialogues;

namespace Halvorn.Tests.Play.Dialogues;

/// <summary>What a player does while the characters speak.</summary>
internal static class DialogueHands
{
    extension(TestGame game)
    {
        public bool InDialogue => game.Service<IDialogueManager>().InDialogue;

        /// <summary>The line on the screen; none while nobody speaks.</summary>
        public string? Line =>
            game.Host.World.FindAll<DialogueBubble>().SingleOrDefault(static bubble => bubble.Object.Active)?.BubbleText.Content;

        /// <summary>Clicks beside the bubble.</summary>
        public void ClickOn() => game.Player.Click(new(game.Size.Width / 2f, game.Size.Height / 2f));

        /// <summary>Clicks until nobody speaks any more.</summary>
        /// <returns>What was said.</returns>
        public List<string> Listen()
        {
            List<string> heard = [];
            for (var clicks = 0; game.Line is { } line; clicks++)
            {
                Assert.True(clicks < 100, $"The dialogue doesn't get past \"{line}\".");
                if (heard.LastOrDefault() != line) heard.Add(line);
                game.ClickOn();
            }
            return heard;
        }
    }
}
