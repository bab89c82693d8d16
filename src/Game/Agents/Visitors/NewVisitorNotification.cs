using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Agents.Visitors;

/// <summary>Says that more visitors come now, and goes by itself.</summary>
public sealed class NewVisitorNotification : AbstractNotification<NewVisitorNotificationData>
{
    private const float Seconds = 3;

    private float left;

    protected override void ProcessData(NewVisitorNotificationData data) => left = Seconds;

    protected override void OnUpdate(float seconds)
    {
        if ((left -= seconds) <= 0) Close();
    }
}
