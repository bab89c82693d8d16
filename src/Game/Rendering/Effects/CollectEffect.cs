using System.Numerics;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Fennic.App.Texts;

namespace Halvorn.Fennic.Rendering.Effects;

/// <summary>What the player has got flies to where it is counted. Up to four things fly as such, more as one with a number.</summary>
/// <param name="sprite">What flies.</param>
/// <param name="from">From the middle of the canvas, as is the target.</param>
/// <param name="to">Where it is counted.</param>
/// <param name="amount">How much the player has got.</param>
/// <param name="playDrop">It falls to the ground first.</param>
/// <param name="name">Of the file in "effects/interface".</param>
public sealed class CollectEffect(Sprite? sprite, Vector2 from, Vector2 to, int amount, bool playDrop, string name)
    : MoveSpriteVisualEffect(sprite, from, to, EffectLayer.Overlay, name)
{
    private const int MostSingle = 4;

    /// <summary>Seconds between two things, so that none covers another.</summary>
    private const float Gap = 0.1f;

    public override void Start()
    {
        var (things, label) = amount > MostSingle ? (1, StringUtils.FormatNumber(amount)) : (amount, "");
        if (things <= 0) OnDone();
        for (var i = 0; i < things; i++)
            if (!Send(label, playDrop, i * Gap, i == things - 1 ? OnDone : null)) return;
    }
}
