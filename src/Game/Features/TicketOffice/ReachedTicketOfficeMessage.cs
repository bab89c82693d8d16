/*
 * Carries the ticket price of a newcomer to TicketOfficeManager, which pays it into the till.
 */
using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Features.TicketOffice;

/// <summary>A newcomer has paid.</summary>
public sealed class ReachedTicketOfficeMessage(object sender, float payedTicketPrice) : MessageBase(sender)
{
    public float PayedTicketPrice => payedTicketPrice;
}
