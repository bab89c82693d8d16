using SkiaSharp;

namespace Halvorn.Fennic.Guidance.Cutscenes.Items;

/// <summary>Lets the picture go dark, and leaves it so.</summary>
public class FadeToBlack() : ScreenFade(SKColors.Empty, SKColors.Black);
