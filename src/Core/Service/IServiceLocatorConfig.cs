namespace Halvorn.Core.Service;

/// <summary>Knows all services of an application.</summary>
public interface IServiceLocatorConfig
{
    void ConfigureServiceLocator(ServiceManager locator);
}
