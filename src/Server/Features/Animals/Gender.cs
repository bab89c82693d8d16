/*
 * Tells apart the two sexes an animal can have.
 */
namespace Halvorn.Fennic.Server.Features.Animals;

internal enum Gender { Male, Female }
