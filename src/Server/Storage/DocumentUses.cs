using System.Reflection;

namespace Halvorn.Fennic.Server.Storage;

/// <summary>Finds the classes that the server's code asks for as documents, also in a command that nobody has sent yet.</summary>
internal static class DocumentUses
{
    /// <summary>The compiler lists each generic method with the types that it is called with, under the tokens from this one on.</summary>
    private const int FirstGenericCall = 0x2B000001;

    public static IReadOnlySet<Type> All { get; } = GenericCalls(typeof(Documents).Module)
        .Where(call => call.DeclaringType == typeof(Documents) || call.DeclaringType == typeof(Player))
        .Where(call => call.GetGenericMethodDefinition().GetGenericArguments()[0].GenericParameterAttributes
            .HasFlag(GenericParameterAttributes.ReferenceTypeConstraint))
        .Select(call => call.GetGenericArguments()[0]).ToHashSet();

    private static List<MethodInfo> GenericCalls(Module module)
    {
        var calls = new List<MethodInfo>();
        for (var token = FirstGenericCall; ; token++)
            try { calls.Add((MethodInfo)module.ResolveMethod(token)!); }
            catch (ArgumentOutOfRangeException) { return calls; }
            // The caller only hands on a type parameter of its own.
            catch (ArgumentException) { }
    }
}
