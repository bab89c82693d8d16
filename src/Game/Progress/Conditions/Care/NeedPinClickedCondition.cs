using Halvorn.Fennic.Features.Needs;

namespace Halvorn.Fennic.Progress.Conditions.Care;

/// <summary>Counts the clicks on the pins of one need.</summary>
public class NeedPinClickedCondition : MessageCountCondition<NeedPinClickedMessage>
{
    public NeedType NeedType { get; set; }

    public override string GetTaskText() => Say(Key("task_need_pin_clicked", NeedType, "text"));

    protected override bool Counts(NeedPinClickedMessage message) => message.NeedType == NeedType;
}
