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
            var sign = game.Sign(land);
            if (!game.CanClickSign(land)) game.LookAt((int)sign.Transform.Position.X, (int)sign.Transform.Position.Z);
            game.Until(() => sign.Object.Find<ModelRenderer>()?.Mesh is not null, "the sign stands", 1000);
            return ParkInputComponent.Instance.CameraComponent.View.ToScreen(BoardOf(sign)).AsVector2();
        }

        /// <summary>Whether it could be clicked now, without scrolling. A house may stand in front of it.</summary>
        public bool CanClickSign(string land) => game.Sign(land) is var sign && game.CanClick(sign.Object, BoardOf(sign));

        public ExtensionPoint Sign(string land) =>
            game.Host.World.FindAll<ExtensionPoint>().Single(sign => $"{sign.Extension.extension_id}" == land);
    }

    private static Vector3 BoardOf(ExtensionPoint sign) => sign.Transform.Position with { Y = 1.5f };
}
