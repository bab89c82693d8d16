/*
 * Fixes the kinds of improvement as named static instances; the constructor is private, so a cast
 * from a string makes no new kind here but leaves the name to Parse.
 */
using Halvorn.Fennic.Park.Objects;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Upgrades;

/// <summary>What a stage improves. Only the till's cap has an effect.</summary>
[JsonConverter(typeof(UpgradeTypeConverter))]
public sealed class UpgradeType : NamedKind<UpgradeType>
{
    private UpgradeType(string name) : base(name) { }

    public static UpgradeType NONE { get; } = new("none");
    public static UpgradeType EXPERIENCE_FACTOR { get; } = new("experience_factor");
    public static UpgradeType REPAIR { get; } = new("repair");
    public static UpgradeType WAREHOUSE_SPACE { get; } = new("warehouse_space");
    public static UpgradeType MONEY_CAP { get; } = new("money_cap");

    public static explicit operator UpgradeType(string name) => Parse(name);
}
