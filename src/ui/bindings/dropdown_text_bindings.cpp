/*
 * Keeps a Dropdown and a text property in step. Connect reads the options once, then watches the
 * property: each change is stored in _selectedOption and UpdateOptions fills the dropdown again. A
 * player's choice takes the other way, from IndexChanged through WriteBack to the property. Both
 * ways run inside Convert, which can hand a failure to a property instead of throwing it. The
 * localized variant changes only the displayed texts and also refills the list when the language
 * changes.
 */
#include "engine/binding/adapter.h"
#include "engine/binding/binding_check.h"
#include "engine/binding/member_binding.h"
#include "engine/scene/define_component.h"
#include "engine/strings/strings.h"
#include "engine/ui/widgets/dropdown.h"
#include "ui/bindings/locale_watcher.h"
#include "ui/bindings/needed.h"
#include "ui/localization/localization_manager.h"

namespace game {

using namespace engine;

// Lets a Dropdown choose the value of a text property from a list of texts, which is read only once.
class DropdownTextBinding : public MemberBinding {
public:
    // The paths may end with an adapter: "Language|Adapter".
    BindingPath ViewModelSelectionPropertyName;
    BindingPath ViewModelOptionsPropertyName;
    BindingPath ExceptionPropertyName;  // takes the message of a failed conversion
    std::string ExceptionAdapterTypeName;
    std::string SelectionUiToViewModelAdapter;

    void Check(BindingCheck& check) const override {
        // Called only because it throws when the object has no Dropdown.
        Needed<Dropdown>(*this);
        check.Writable(ViewModelSelectionPropertyName);
        check.Readable(ViewModelOptionsPropertyName);
        if (ExceptionPropertyName) check.Writable(ExceptionPropertyName);
        // The adapter is made only to try out its name, and dropped again.
        if (!SelectionUiToViewModelAdapter.empty()) MakeAdapter(SelectionUiToViewModelAdapter);
        if (!ExceptionAdapterTypeName.empty()) MakeAdapter(ExceptionAdapterTypeName);
    }

    RECORD_FROM(MemberBinding, DropdownTextBinding, ViewModelSelectionPropertyName, ViewModelOptionsPropertyName,
                ExceptionPropertyName, ExceptionAdapterTypeName, SelectionUiToViewModelAdapter)

protected:
    void Connect() override {
        _dropdown = Needed<Dropdown>(*this);
        // Must come before the first read, because UpdateOptions builds the dropdown from this
        // list.
        _options = EndPoint(Owner(), ViewModelOptionsPropertyName).Read().As<std::vector<std::string>>();
        EndPoint selection(Owner(), ViewModelSelectionPropertyName);
        auto read = [this, selection] {
            // If the conversion fails and the failure goes to the exception property, the former
            // selection stays and the list is still filled.
            Convert([&] { _selectedOption = selection.Read().As<std::string>(); });
            UpdateOptions();
        };
        Watch(selection, read);
        // Runs before the listener is added, so setting the first index can't be taken for a
        // player's choice.
        read();
        _listener = _dropdown->IndexChanged.Add(*this, [this, selection](int index) { WriteBack(selection, index); });
    }

    void Disconnect() override {
        // The dropdown is null if Connect never got as far as finding it.
        if (_dropdown) _dropdown->IndexChanged.Remove(_listener);
        _dropdown = nullptr;
        MemberBinding::Disconnect();
    }

    void UpdateOptions() {
        _dropdown->Options.clear();
        // The order stays that of _options, so an index means the same entry in both lists, even
        // when the shown text is translated.
        for (const std::string& option : _options) _dropdown->Options.push_back(DisplayText(option));
        auto selected = std::ranges::find(_options, _selectedOption);
        // With the options "en", "de" and "fr", a selected "de" gives 1, and "it" gives -1, for no
        // selection. Of equal options the first one counts.
        _dropdown->SetIndex(selected == _options.end() ? -1 : static_cast<int>(selected - _options.begin()));
    }

private:
    virtual std::string DisplayText(const std::string& option) const { return option; }

    // An empty adapter name passes the value on unchanged.
    static BoundValue Through(const std::string& adapter, const BoundValue& value) {
        return adapter.empty() ? value : MakeAdapter(adapter)->Convert(value);
    }

    void WriteBack(const EndPoint& selection, int index) {
        // The dropdown also reports a choice that this binding has made.
        if (index < 0 || _options.at(index) == _selectedOption) return;
        // Stored before the write: if writing changes the language, the localized variant refills
        // its list at once and must find the new choice here, not the old one.
        _selectedOption = _options[index];
        Convert([&] { selection.Write(Through(SelectionUiToViewModelAdapter, _selectedOption)); });
    }

    void Convert(FunctionRef<void()> conversion) const {
        try {
            conversion();
        } catch (const std::exception& failure) {
            // Without a property to take the message, the failure goes on to the caller.
            if (!ExceptionPropertyName) throw;
            EndPoint(Owner(), ExceptionPropertyName)
                .Write(Through(ExceptionAdapterTypeName, ExceptionPropertyName.Convert(failure.what())));
        }
    }

    Ref<Dropdown> _dropdown;
    ListenerId _listener = 0;
    // The untranslated texts, as they are compared with the property and written to it.
    std::vector<std::string> _options;
    std::string _selectedOption;
};

// Shows each option translated. The text's key is a prefix and the option in lower case.
class LocalizedDropdownTextBinding : public DropdownTextBinding {
    RECORD_FROM(DropdownTextBinding, LocalizedDropdownTextBinding, _localePrefix)

private:
    void Connect() override {
        _locale.Start(*this, [this] { UpdateOptions(); });
        DropdownTextBinding::Connect();
    }
    void Disconnect() override {
        // Stopped first, because a language change would call UpdateOptions, which needs the
        // dropdown that the base class is about to let go.
        _locale.Stop();
        DropdownTextBinding::Disconnect();
    }
    std::string DisplayText(const std::string& option) const override {
        // The prefix is lowered too: "Lang_" and "English" give the key "lang_english".
        return LocalizationManager::Instance().Converter().GetString(Lowered(_localePrefix + option));
    }

    std::string _localePrefix;
    LocaleWatcher _locale;
};

}  // namespace game

DEFINE_COMPONENT(game::DropdownTextBinding)
DEFINE_COMPONENT(game::LocalizedDropdownTextBinding)
