using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Features.Breeding.Births;

namespace Halvorn.Fennic.Debug.Editor;

/// <summary>Holds values that somebody tries out in a content file. The game reads none of them.</summary>
public sealed class Sandbox : Component
{
    public string SpecialOfferId { get; set; } = "";
    public Image? ImageLoaderTest { get; set; }
    public string ImageLoaderUrl { get; set; } = "";
    public bool ImageLoaderRelativeToCdn { get; set; }
    public List<AnimalBornData> AnimalBornData { get; set; } = [];
    public AnimalGrowData AnimalGrowData { get; set; } = new();
    public string TestPaymentUrl { get; set; } = "";
    public int TestPaymentDiamonds { get; set; } = 100;
    public bool TestPaymentFpi { get; set; }
}
