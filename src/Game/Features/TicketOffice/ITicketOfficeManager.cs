using Halvorn.Core.Entities;

namespace Halvorn.Fennic.Features.TicketOffice;

/// <summary>Turns the visitors that the player's park draws into money at its entrance.</summary>
public interface ITicketOfficeManager
{
    /// <summary>What each visitor has brought in the time that was reckoned last.</summary>
    float CurrentIncreasePerVisitor { get; }

    /// <summary>That of the player's own park, also while he visits somebody.</summary>
    GameEntity? TicketOffice { get; }

    /// <summary>What the park has earned, and newcomers have still to bring to the till. The server has it in there already.</summary>
    float PendingMoney { get; }
}
