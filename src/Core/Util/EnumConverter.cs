using Halvorn.Core.Logging;

namespace Halvorn.Core.Util;

/// <summary>Reads members of an enumeration. What there is no member for becomes the default, with a line in the log.</summary>
public static class EnumConverter<T> where T : struct, Enum
{
    /// <param name="text">A name, names with commas between them, or a number.</param>
    /// <param name="ignoreCase">Capitals don't matter.</param>
    public static T Convert(string? text, bool ignoreCase)
    {
        try
        {
            var value = Enum.Parse<T>(text!, ignoreCase);
            if (Enum.IsDefined(value) || value.ToString().Contains(',')) return value;
            Logger.Log($"[Error:r]{text} is not an underlying value of the {typeof(T).FullName} enumeration.");
        }
        catch (ArgumentException)
        {
            Logger.Log($"[Error:r]{text} is not a member of the {typeof(T).FullName} enumeration.");
        }
        return default;
    }
}
