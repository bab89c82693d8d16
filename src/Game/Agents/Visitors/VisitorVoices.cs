using System.Numerics;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Ui.Audio;

namespace Halvorn.Fennic.Agents.Visitors;

/// <summary>Lets a visitor in view cheer or sigh now and then. If all of them did, the player would turn the sound off.</summary>
public sealed class VisitorVoices(ISoundManager sounds)
{
    /// <summary>In seconds, after anybody was heard.</summary>
    private const float Silence = 25;

    private double nextAt;

    public void Utter(MoodType mood, Vector3 place)
    {
        var world = World.Current;
        if (world.Clock.Time < nextAt || world.System<RenderStage>().MainCamera?.Frustum.Sees(place, 0) != true) return;
        nextAt = world.Clock.Time + Silence;
        sounds.PlaySound(mood == MoodType.Happy ? "visitor_cheer" : "visitor_sad");
    }
}
