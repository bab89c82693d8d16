using SkiaSharp;

namespace Halvorn.Fennic.Guidance.Cutscenes.Items;

/// <summary>Lets the picture come out of the dark.</summary>
public class FadeToClear() : ScreenFade(SKColors.Black, SKColors.Empty)
{
    protected override void OnEnd() => Cover?.Object.ActiveSelf = false;
}
