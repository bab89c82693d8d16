/*
 * Sets the light of the world's render stage once, as the item begins; the item itself doesn't put
 * it back at its end.
 */
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timelines;
using Lights = Halvorn.Engine.Rendering.Light;

namespace Halvorn.Fennic.Guidance.Cutscenes.Items;

/// <summary>Makes it day or night.</summary>
public class ChangeAmbientLighting : TimelineItem
{
    public AmbientLight Light { get; set; }

    protected override void OnBegin() => World.System<RenderStage>().Light = Light == AmbientLight.Night ? Lights.Night : Lights.Day;
}
