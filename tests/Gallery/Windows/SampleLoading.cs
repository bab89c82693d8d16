using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;

namespace Halvorn.Gallery.Windows;

/// <summary>What is seen while the park is fetched.</summary>
public sealed class SampleLoading : Component
{
    public Logo Title = null!;

    protected override void OnCreate() => Title.Picture = Sample.Picture("fennec");
}
