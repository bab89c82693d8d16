namespace Halvorn.Fennic.Rules.TicketOffice;

/// <summary>What visitors pay at the entrance.</summary>
public static class Admission
{
    /// <summary>The constant that says what one visitor brings in a second.</summary>
    public const string Rate = "office_money_per_second_per_visitor";

    /// <summary>The constant that says which share of the till a video adds.</summary>
    public const string VideoShare = "ticket_office_bonus_multiplier";

    /// <summary>How much of an income the till has room for.</summary>
    public static double Taken(double income, double inTill, int cap) => Math.Max(0, Math.Min(income, cap - inTill));

    public static int VideoBonus(int collected, float share) => (int)(collected * share);
}
