using Halvorn.Fennic.Features.Boosters.CardGame;

namespace Halvorn.Tests.Play.Boosters;

/// <summary>What a player does with a card pack.</summary>
internal static class PackHands
{
    extension(TestGame game)
    {
        /// <summary>In the window that offers it. He turns three cards over and takes them.</summary>
        public void OpenPack()
        {
            game.Click(Enumerable.Range(1, 9).Select(static count => $"Open ({count})").First(game.CanClick));
            game.TakeCards();
        }

        /// <summary>Once the pack is on the table.</summary>
        public void TakeCards()
        {
            game.Until(() => game.Shows("Click the chest!"), "the chest is there");
            game.Run(1);
            game.Click("ChestViewModel");
            game.Until(() => game.Shows("Turn over three cards. What might be where?"), "the cards lie on the table");
            foreach (var card in game.Host.World.Find<BoosterGameWindow>()!.ItemList.Object.FindAllBelow<BoosterItemViewModel>().Take(3).ToList())
                game.Click(card.Button!);
            game.Click("Take the cards");
        }
    }
}
