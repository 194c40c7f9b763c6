namespace KModules.EditorGoodies;

/// <summary>Data that can tell what is wrong with it.</summary>
public interface IValidatable
{
    bool IsValid(out List<string> errors);
}
