using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Integrations.CrossPromotion.News;

/// <summary>Opens the links of the text on its object in the player's browser.</summary>
public sealed class TextHelper : Component
{
    protected override void OnCreate() => Object.Add<TextLinks>().Opened += WebLink.Open;
}
