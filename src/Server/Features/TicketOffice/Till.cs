namespace Halvorn.Fennic.Server.Features.TicketOffice;

/// <summary>The till of the ticket office.</summary>
internal sealed record Till
{
    public double Money { get; set; }
    public int MaxMoney { get; set; }
}
