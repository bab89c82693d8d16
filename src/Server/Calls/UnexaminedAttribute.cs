namespace Halvorn.Fennic.Server.Calls;

/// <summary>Spares a parameter the <see cref="Examination"/>, because its method answers for each piece of it apart.</summary>
[AttributeUsage(AttributeTargets.Parameter)]
internal sealed class UnexaminedAttribute : Attribute;
