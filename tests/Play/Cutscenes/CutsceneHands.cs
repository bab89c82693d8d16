using System.Numerics;
using Halvorn.Engine.Rendering;
using Halvorn.Fennic.Guidance.Cutscenes.Items;

namespace Halvorn.Tests.Play.Cutscenes;

/// <summary>What a player does in a cutscene.</summary>
public static class CutsceneHands
{
    extension(TestGame game)
    {
        /// <summary>Knocks once on the box, if there is one.</summary>
        public void Knock()
        {
            if (game.Host.World.Find<PandaBoxScript>() is not { } box) return;
            var at = game.Host.World.System<RenderStage>().MainCamera!.ToScreen(box.Transform.Position + 0.3f * Vector3.UnitY);
            game.Player.Click(new(at.X, at.Y));
        }
    }
}
