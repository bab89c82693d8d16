using System.Numerics;
using Halvorn.Engine.Rendering;
using Halvorn.Fennic.Features.Extensions;
using Halvorn.Fennic.Input.Park;

namespace Halvorn.Tests.Play.Extensions;

/// <summary>What a player does with land that is for sale.</summary>
internal static class LandHands
{
    extension(TestGame game)
    {
        public void ClickSign(string land) => game.Player.Click(game.PixelOfSign(land));

        public Vector2 PixelOfSign(string land)
        {
            var sign = game.Host.World.FindAll<ExtensionPoint>().Single(sign => $"{sign.Extension.extension_id}" == land);
            game.LookAt((int)sign.Transform.Position.X, (int)sign.Transform.Position.Z);
            game.Until(() => sign.Object.Find<ModelRenderer>()?.Mesh is not null, "the sign stands", 1000);
            var board = sign.Transform.Position with { Y = 1.5f };
            return ParkInputComponent.Instance.CameraComponent.View.ToScreen(board).AsVector2();
        }
    }
}
