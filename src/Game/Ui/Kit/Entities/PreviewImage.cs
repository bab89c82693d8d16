using System.Numerics;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Ui.Kit.Entities;

/// <summary>Shows something that stands in a place of its own high above the park, before a camera of its own.</summary>
public abstract class PreviewImage : LiveImage
{
    private const string Layer = "UI3D";
    private const float OffsetPerPlace = 50, High = 1000;

    private int place = -1;

    /// <summary>None while it shows nothing.</summary>
    protected CameraView? Camera { get; private set; }

    /// <summary>Where its thing is to stand. It keeps the place for as long as it is in sight.</summary>
    protected Vector3 Stand
    {
        get
        {
            if (place < 0) place = Places.Take();
            return new(-OffsetPerPlace * place, High, 0);
        }
    }

    private PlaceList Places => World.System<PlaceList>();

    /// <summary>Sets up a camera that sees nothing of the park. Who calls this places it.</summary>
    protected CameraView Film(SceneObject thing)
    {
        StopFilming();
        Reveal(thing);
        var scale = Canvas?.Scale ?? 1;
        Source = new RenderTexture(RenderTexture.SideFor(Width * scale), RenderTexture.SideFor(Height * scale));
        return Camera = World.Create("PreviewCam").Add(new CameraView { Target = Source, Layers = Layers.Mask(Layer), Light = Light.Day });
    }

    /// <summary>Also for what has joined the thing since: only the camera of a preview sees it.</summary>
    protected static void Reveal(SceneObject thing) => thing.SetLayer(Layers.Number(Layer));

    protected void StopFilming()
    {
        Camera?.Object.Destroy();
        Source?.Dispose();
        (Camera, Source) = (null, null);
    }

    protected override void OnDisable()
    {
        if (place >= 0) Places.Free(place);
        place = -1;
        base.OnDisable();
    }

    /// <summary>Its picture is as large as it is itself.</summary>
    protected override Extent MeasureWidth() => Extent.None;

    protected override Extent MeasureHeight(float width) => Extent.None;

    /// <summary>Which places are taken, so that no view sees what another one shows.</summary>
    private sealed class PlaceList
    {
        private readonly List<bool> taken = [];

        public int Take()
        {
            if (taken.IndexOf(false) is >= 0 and var free)
            {
                taken[free] = true;
                return free;
            }
            taken.Add(true);
            return taken.Count - 1;
        }

        public void Free(int place) => taken[place] = false;
    }
}
