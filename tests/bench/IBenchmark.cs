namespace Bench;

/// <summary>Measures one area. Each figure is one line: name, value, unit, goal.</summary>
public interface IBenchmark
{
    void Run(Figures figures);
}
