using System.ComponentModel;
using System.Reflection;

namespace Halvorn.Fennic.Features.Buildings;

/// <summary>Offers the kinds of building to an editor of properties, and nothing else.</summary>
public sealed class BuildingTypesConverter : TypeConverter
{
    public override bool GetStandardValuesSupported(ITypeDescriptorContext? context) => true;

    public override bool GetStandardValuesExclusive(ITypeDescriptorContext? context) => true;

    public override StandardValuesCollection GetStandardValues(ITypeDescriptorContext? context) => new(
        typeof(BuildingType).GetProperties(BindingFlags.Public | BindingFlags.Static).Select(static kind => kind.Name).ToList());
}
