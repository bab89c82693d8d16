using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Fennic.Games.Minigames;
using Halvorn.Fennic.Games.Minigames.Balloon;
using Halvorn.Fennic.Games.Minigames.CatchAnimals;
using Halvorn.Fennic.Games.Minigames.HuntCrows;
using Halvorn.Fennic.Input.Park;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Rendering;

namespace Halvorn.Tests.Play.Minigames;

/// <summary>What the player's hands do in the little games.</summary>
internal static class MinigameHands
{
    extension(TestGame game)
    {
        /// <summary>Those in the park who have such a module, in the order in which they came.</summary>
        public List<GameEntity> Waiting<T>() where T : class =>
            [.. game.Service<IInstanceManager>().Current.EntityManager.GetEntities().Where(static entity => entity.HasModule<T>())];

        /// <summary>Where somebody who walks about is seen now.</summary>
        public Vector2 PixelOf(GameEntity entity) => ParkInputComponent.Instance.CameraComponent.View
            .ToScreen(((MeshRenderModule)entity.Renderer).TemplateInstance!.Transform.Position + new Vector3(0, 0.5f, 0)).AsVector2();

        /// <summary>The one to whom the camera has been led.</summary>
        private GameEntity Nearest(IEnumerable<GameEntity> some) => some.MinBy(one =>
            Vector2.Distance(game.PixelOf(one), new Vector2(game.Size.Width, game.Size.Height) / 2))!;

        /// <summary>Takes the tool from the panel.</summary>
        public Vector2 Take<T>() where T : MinigameTool
        {
            var tool = game.Host.World.Find<T>()!.Icon;
            var from = tool.ToPixels(new Vector2(tool.Width, tool.Height) / 2);
            game.Player.Point(from);
            game.Player.Down(from);
            game.Player.Point(from += new Vector2(0, 60));
            return from;
        }

        /// <summary>Drags the tool to a place that may move meanwhile, and lets go there.</summary>
        public void Bring<T>(Func<Vector2> goal) where T : MinigameTool
        {
            var from = game.Take<T>();
            for (var step = 1; step <= 10; step++) game.Player.Point(from = Vector2.Lerp(from, goal(), step / 10f));
            game.Player.Up(from);
        }

        /// <summary>Does one job after the other, as the panel leads to them.</summary>
        public void PlayToTheEnd(IMinigame minigame)
        {
            while (minigame.JobsDone < minigame.TotalJobs)
            {
                var done = minigame.JobsDone;
                game.Click("FindNextButton");
                game.Run(1.5);
                switch (minigame)
                {
                    case HuntCrowsGame:
                        var crow = game.Waiting<CrowModule>()[^1];
                        for (var tap = 0; tap < 3; tap++) game.Click(crow);
                        break;
                    case BalloonGame:
                        var child = game.Nearest(game.Waiting<VisitorBalloonModule>()
                            .Where(static child => !child.GetModule<VisitorBalloonModule>()!.BalloonReceived));
                        game.Bring<BalloonProvider>(() => game.PixelOf(child));
                        break;
                    case CatchAnimalsGame:
                        var (animal, last) = (game.Nearest(game.Waiting<AnimalCatchModule>()), Vector2.Zero);
                        game.Bring<AnimalCatcher>(() => last = animal.Disposed ? last : game.PixelOf(animal));
                        break;
                }
                if (minigame.JobsDone > done) continue;
                game.Picture($"missed-{minigame.Type}");
                Assert.Fail($"Nothing came of {minigame.Type}.");
            }
        }
    }
}
