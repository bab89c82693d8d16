using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Ui.Kit.Entities;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Progress.Events;

/// <summary>The base of the events' windows: the event's name, its picture and the time until nothing is left of it.</summary>
public abstract class EventWindow<TWindowAction> : CountdownWindow<TWindowAction> where TWindowAction : BaseWindowAction
{
    public StagePicture Picture = null!;

    /// <summary>What it tells about.</summary>
    protected abstract IEventTemplate Event { get; }

    protected override EpochTime? Deadline => Event.RemoveDate;

    /// <summary>The file in "stages" for its kind. An event may have one of its own, with its id.</summary>
    protected virtual string PictureName => Event.GetType().Name;

    protected override void Init()
    {
        Frame!.Title = Event.Name;
        Picture.Stage = Template.Exists($"stages/{Event.Id}") ? $"{Event.Id}" : PictureName;
        base.Init();
    }
}
