using Halvorn.Fennic.Server.Features.Economy;

namespace Halvorn.Fennic.Server.Features.Rehab;

/// <summary>The three patients that the Animal Hospital offers a player.</summary>
[Document("RehabOffer")]
internal sealed class RehabOffer
{
    public List<Patient> Offers { get; set; } = [];

    /// <summary>The percent that he saves who takes all.</summary>
    public int Discount { get; set; }

    /// <summary>In diamonds.</summary>
    public long BuyAllPrice { get; set; }

    public DateTimeOffset StartTime { get; set; }

    /// <param name="Category">"exclusive", "shop" or "personal".</param>
    internal sealed record Patient(string ProductTemplateId, string Category, int Level, bool IsBaby, int Amount, Price Price)
    {
        public bool WasBought { get; set; }
    }
}
