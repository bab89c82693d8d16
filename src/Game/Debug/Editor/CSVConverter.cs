using System.ComponentModel;
using System.Globalization;

namespace Halvorn.Fennic.Debug.Editor;

/// <summary>Lets the content editor show a list of texts in one line, parted by commas.</summary>
public sealed class CSVConverter : TypeConverter
{
    public override object? ConvertTo(ITypeDescriptorContext? context, CultureInfo? culture, object? value, Type destinationType) =>
        destinationType == typeof(string) && value is IEnumerable<string> texts
            ? string.Join(',', texts)
            : base.ConvertTo(context, culture, value, destinationType);
}
