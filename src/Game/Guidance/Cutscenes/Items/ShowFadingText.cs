using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Timelines;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Ui.Kit.FadingTexts;

namespace Halvorn.Fennic.Guidance.Cutscenes.Items;

/// <summary>Shows a few words, which fade over its time.</summary>
public class ShowFadingText : TimelineItem
{
    /// <summary>Their key.</summary>
    public string loca { get; set; } = "";

    protected override void OnBegin() => ServiceLocator.GetService<IMessageBus>()
        .Publish(new ShowFadingTextMessage(this, Loca.Get(loca), delay: 0, Duration, FadingTextSortLayer.Overlay));
}
