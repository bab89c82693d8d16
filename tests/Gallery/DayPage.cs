/*
 * Ties the light of the sample park to a running hour. DayCourse raises the hour at each update
 * and hands the matching light to the RenderStage, and Draw writes the same hour on the picture,
 * which needs Open to have run.
 */
using System.Globalization;
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using SkiaSharp;

namespace Halvorn.Gallery;

/// <summary>The light of all hours: a day that takes 24 seconds and begins at noon.</summary>
public sealed class DayPage : IPage
{
    private DayCourse course = null!;

    public void Open(Host host, SceneObject root)
    {
        _ = new SamplePark(root);
        root.Create("camera").Add(new Tour([SamplePark.Sights[0]]));
        course = root.Create("day").Add<DayCourse>();
    }

    public void Draw(SKCanvas canvas, int width, int height)
    {
        using var font = new SKFont(SKTypeface.Default, height / 30f);
        using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true };
        // Hour runs on past 24, so 26.5 is shown as 02:30.
        canvas.DrawText(TimeSpan.FromHours(course.Hour % 24).ToString(@"hh\:mm", CultureInfo.InvariantCulture), 16, height - 16, SKTextAlign.Left, font, paint);
    }

    private sealed class DayCourse : Component
    {
        public float Hour { get; private set; } = 12;

        protected override void OnUpdate(float seconds)
        {
            Hour += seconds;
            World.System<RenderStage>().Light = Light.At(Hour);
        }

        /// <summary>
        /// The stage belongs to the world and not to this page, so the changed light would
        /// otherwise remain after it.
        /// </summary>
        protected override void OnDisable() => World.System<RenderStage>().Light = Light.Day;
    }
}
