using System.ComponentModel;
using System.Globalization;

namespace Halvorn.Fennic.App.Ids;

/// <summary>Turns ids into texts and back, so that they can be the keys of a JSON object.</summary>
public sealed class MongoIdTypeConverter : TypeConverter
{
    public override bool CanConvertFrom(ITypeDescriptorContext? context, Type sourceType) =>
        sourceType == typeof(string) || base.CanConvertFrom(context, sourceType);

    public override object? ConvertFrom(ITypeDescriptorContext? context, CultureInfo? culture, object value) =>
        value is string text ? new MongoId(text) : base.ConvertFrom(context, culture, value);

    public override object? ConvertTo(ITypeDescriptorContext? context, CultureInfo? culture, object? value, Type destinationType) =>
        value is MongoId id && destinationType == typeof(string) ? id.Value : base.ConvertTo(context, culture, value, destinationType);
}
