using System.Numerics;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Marvet.Services.Core;

namespace Marvet.Services.TimeCycles;

/// <summary>Turns and brightens the sun from midnight to noon by the device's clock, and back. It shines where its object looks.</summary>
public class RealtimeDayNightCycle : Component, ITimeCycle
{
    private const string Identifier = "Day-Night-Cycle";

    private Light? usual;

    public float CycleHours { get; set; } = 24;
    public float Progress { get; set; }
    public CycleCurve Curve { get; set; } = CycleCurve.SinePingPong;
    public uint? SkippingRefreshCycles { get; set; } = 6;

    /// <summary>How much brighter the sun is at noon, where 1 is as bright as it was found.</summary>
    public float IntensityAddition { get; set; }

    /// <summary>Its angles at midnight, in degrees.</summary>
    public Vector3 StartRotation { get; set; }

    /// <summary>Its angles at noon.</summary>
    public Vector3 EndRotation { get; set; }

    public virtual void OnRefresh(float value)
    {
        if (usual is null) return;
        Transform.Rotation = Quaternion.Lerp(Turned(StartRotation), Turned(EndRotation), Math.Clamp(value, 0, 1));
        World.System<RenderStage>().Light = usual with { ToSun = -Transform.Forward, Sun = usual.Sun * (1 + IntensityAddition * value) };
    }

    protected override void OnStart()
    {
        usual = World.System<RenderStage>().Light;
        var now = World.Clock.UtcNow;
        var midnight = now - TimeZoneInfo.ConvertTimeFromUtc(now, World.Clock.Source.LocalTimeZone).TimeOfDay;
        ServiceManager.GetService<TimeCycleService>().EnqueueCycle(this, Identifier, midnight, useSavedData: false);
    }

    protected override void OnDestroy()
    {
        if (usual is null) return;
        (World.System<RenderStage>().Light, usual) = (usual, null);
        ServiceManager.GetService<TimeCycleService>().StopCycle(this);
    }

    private static Quaternion Turned(Vector3 degrees)
    {
        var angles = Vector3.DegreesToRadians(degrees);
        return Quaternion.CreateFromYawPitchRoll(angles.Y, angles.X, angles.Z);
    }
}
