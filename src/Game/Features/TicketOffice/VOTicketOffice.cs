namespace Halvorn.Fennic.Features.TicketOffice;

/// <summary>The till of the ticket office.</summary>
public sealed class VOTicketOffice
{
    public float Money { get; set; }

    public int MaxMoney { get; set; }
}
