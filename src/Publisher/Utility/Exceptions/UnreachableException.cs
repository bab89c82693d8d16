namespace Marvet.Exceptions;

/// <summary>The program has come to a place where no way was thought to lead.</summary>
public sealed class UnreachableException() : Exception("entered unreachable code");
