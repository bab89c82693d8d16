namespace Marvet.Exceptions;

/// <summary>For a place in the code that can't be reached.</summary>
public sealed class UnreachableException() : Exception("entered unreachable code");
