using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rules.Employees;
using Halvorn.Fennic.Rules.Parks;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Employees;

/// <summary>A team that can be hired.</summary>
public sealed class VOEmployeeTeamTemplate : VOParkObjectTemplate
{
    /// <summary>For one day.</summary>
    [JsonProperty("price_per_day")]
    public VOPrice Price { get; set; } = new();

    /// <summary>The professions of its members. The first one is what the team is hired for.</summary>
    public List<MongoId> Employees { get; set; } = [];

    public string Icon { get; set; } = "";

    /// <summary>Where it can be hired; without any, nowhere.</summary>
    public List<ParkType>? AvailableInPark { get; set; }

    [JsonIgnore]
    public string Profession => $"{Employees[0]}";

    [JsonIgnore]
    public DailyWage DailyWage => new(Price.Amount, Price.Currency, Price.MinLevel, Profession);
}
