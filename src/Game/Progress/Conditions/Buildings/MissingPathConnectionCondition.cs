using Halvorn.Fennic.Agents.Paths;

namespace Halvorn.Fennic.Progress.Conditions.Buildings;

/// <summary>Counts how often a building or an enclosure is reported to have no path to the entrance.</summary>
public class MissingPathConnectionCondition : MessageCountCondition<EntranceConnectionChangedMessage>
{
    protected override bool Counts(EntranceConnectionChangedMessage message) => !message.Connector.ConnectedToEntrance;
}
