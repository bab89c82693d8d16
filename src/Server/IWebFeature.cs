namespace Halvorn.Fennic.Server;

/// <summary>A feature that also answers at web addresses of its own.</summary>
internal interface IWebFeature : IFeature
{
    void Map(IEndpointRouteBuilder routes);
}
