using Halvorn.Core.Service;
using Halvorn.Engine.Timelines;
using Halvorn.Fennic.Ui.Audio;

namespace Halvorn.Fennic.Guidance.Cutscenes.Items;

/// <summary>Plays a piece of music for its time, and then what played before.</summary>
public class HVPlayMusic : TimelineItem
{
    private string? previous;

    public string MusicID { get; set; } = "";

    protected override void OnBegin() => previous = ServiceLocator.GetService<IMusicManager>().SetSoundLoop(MusicID);

    protected override void OnEnd()
    {
        if (previous is not null) ServiceLocator.GetService<IMusicManager>()?.SetSoundLoop(previous);
    }
}
