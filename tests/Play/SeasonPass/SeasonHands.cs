using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Progress.SeasonPass.Quiz;
using Halvorn.Fennic.Progress.SeasonPass.Track;
using Halvorn.Tests.Play.Events;

namespace Halvorn.Tests.Play.SeasonPass;

/// <summary>What a player does in the season.</summary>
internal static class SeasonHands
{
    extension(TestGame game)
    {
        /// <summary>By the button over the park.</summary>
        public SeasonPassWindow OpenSeason()
        {
            game.Click(game.Host.World.Find<SeasonPassWidget>()!.DropLocation);
            game.SeeWindow(nameof(SeasonPassWindow));
            game.Run(0.5);
            return (SeasonPassWindow)game.Window!;
        }

        /// <summary>The one that the quiz is asking.</summary>
        public void AnswerQuestion(bool right)
        {
            var correct = Loca.Get($"{game.Service<IQuizManager>().GetCurrentQuestion()!.Id}_answer_correct");
            game.Click(game.Host.World.Find<SeasonPassQuizWindow>()!.Options.First(option => option.Label == correct == right));
            game.Click("Answer");
        }
    }
}
